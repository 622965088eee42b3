/*
 * Collects a visit in one form and posts it. Picking a unit reveals the visitor, date, car and
 * companion fields, whose rules depend on the visitor settings loaded from the server. The field
 * components reach the form through FormProvider, while a car arrives from outside as a route
 * param and is copied in. A successful save leaves the screen; an error that carries a limit text
 * opens a popup instead.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { FormProvider, useController, useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { PopUp } from '@/components/alerts/PopUp';
import { ButtonWithArrow } from '@/components/buttons/ButtonWithArrow';
import { AppDropDownController } from '@/components/forms/AppDropDownController';
import { FormPage } from '@/components/forms/FormPage';
import { SafeView } from '@/components/frame/SafeView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import { RequestsTermsBoxWithWebView } from '@/components/inputs/RequestsTermsBoxWithWebView';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { DateInput } from '@/components/pickers/DateInput';
import { ErrorText } from '@/components/text/ErrorText';
import { Labelled } from '@/components/text/headings';
import { formatWallClock } from '@/core/dates';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { OtherVisitors } from '../components/OtherVisitors';
import { ParkingListItem } from '../components/ParkingListItem';
import { VisitorFields } from '../components/VisitorFields';
import { useGetMyUnits } from '../data/myUnits';
import {
  emptyVisitor,
  limitTextOf,
  useAddNewVisitorAccess,
  VisitorRequestSchema,
  type VisitorRequestValues,
  visitorRequestBody,
} from '../data/newRequest';
import { useVisitorAccessSettingsDetail } from '../data/settings';

/** Registers a visit to one of the user's units. */
export default function VisitorAddNewAccess({ route, navigation }: ScreenProps<'VisitorAddNewAccess'>) {
  const { t } = useTranslation();
  const units = useGetMyUnits();
  const { data: settings, isLoading, refetch } = useVisitorAccessSettingsDetail();
  // Only the exact value 'optional' relaxes the ID number. While the settings are still loading
  // this is false, so the stricter rule applies.
  const isIdOptional = settings?.visitor_id_number_state === 'optional';
  // The schema is built anew on each render so that validation follows the settings once they
  // arrive. Before that, car access counts as false.
  const form = useForm<VisitorRequestValues>({
    mode: 'onChange',
    defaultValues: { ...emptyVisitor, visit_date: '', car: null, other_visitors: [] },
    resolver: zodResolver(VisitorRequestSchema(t, isIdOptional, Boolean(settings?.visitor_car_access))),
  });
  const { control, setValue } = form;
  // Watching the field re-renders the screen when a unit is picked, which a plain read of the form
  // values would not do.
  const hasUnit = useWatch({ control, name: 'rf_unit_id' }) !== undefined;
  const [isAgreed, setIsAgreed] = useState(false);
  const add = useAddNewVisitorAccess();
  const limitText = limitTextOf(add.error);

  const carData = route.params?.carData;
  // Copies a car handed over in the route params into the form. The undefined check keeps the
  // default null when the screen opens without one, and shouldValidate is needed because setValue
  // doesn't validate by itself, so an earlier car error would otherwise stay on show.
  useEffect(() => {
    if (carData !== undefined) setValue('car', carData, { shouldValidate: true });
  }, [carData, setValue]);

  // Outside the visitors tab there is no list to show.
  const leave = () =>
    navigation.getState().routeNames.includes('VisitorsList')
      ? navigation.reset({ routes: [{ name: 'VisitorsList' }] })
      : navigation.goBack();

  // Saving needs both the ticked terms and loaded settings, since the schema isn't final without
  // them. The loader or retry line for the settings stays hidden until a unit is picked. The popup
  // has no state of its own: it is open while the mutation's error yields a limit text, and
  // add.reset closes it by clearing that error, leaving the entered values in the form.
  return (
    <SafeView>
      <MainHeader title={t('common.Visitor Access')} />
      <FormPage
        form={form}
        change={add}
        disabled={!isAgreed || settings === undefined}
        onSave={values => add.mutate({ body: visitorRequestBody(values), onSuccess: leave })}
      >
        <AppDropDownController
          control={control}
          name="rf_unit_id"
          placeholder={t('requests.selectUnit')}
          data={units}
          hasCustomItem
        />
        {hasUnit && settings === undefined && (
          <Loader isLoading={isLoading}>
            <LoadFailedLine onRetry={refetch} />
          </Loader>
        )}
        {hasUnit && settings !== undefined && (
          <FormProvider {...form}>
            <VisitorFields nationalIDOptional={isIdOptional} />
            <VisitDate />
            <VisitorsCar />
            <OtherVisitors nationalIDOptional={isIdOptional} />
          </FormProvider>
        )}
        <RequestsTermsBoxWithWebView
          termsType="visitorAccessRequest"
          checkboxTermsAccepted={isAgreed}
          onPress={() => setIsAgreed(!isAgreed)}
        />
      </FormPage>
      <PopUp
        visible={limitText !== undefined}
        variation="cancel"
        isCentered
        isOneButton
        title={t('reachedYourLimit')}
        subtitle={limitText}
        oneButtonTitle={t('common.ok')}
        onConfirm={add.reset}
        onRequestClose={add.reset}
      />
    </SafeView>
  );
}

/**
 * Keeps the date in two forms: the field holds a 24-hour text, and the input shows a 12-hour one
 * derived from it. Picking 5 March 2025 at 14:30 stores "2025-03-05, 14:30" and shows "05/03/2025,
 * 2:30 PM" in English. The stored form is always written with 'en', so it doesn't follow the app's
 * language.
 */
function VisitDate() {
  const { t } = useTranslation();
  // No control is passed, so it comes from the surrounding FormProvider; rendering this component
  // outside one would fail.
  const { field, fieldState } = useController<VisitorRequestValues, 'visit_date'>({ name: 'visit_date' });
  return (
    <View style={styles.part}>
      <DateInput
        isCustomeDatePicker
        title={t('visitDate*')}
        placeholder={t('leaseDetails.SelectDate')}
        customHeaderTitle={t('bookAppointment')}
        date={formatWallClock(field.value, 'DD/MM/YYYY, h:mm A')}
        setDate={picked => field.onChange(formatWallClock(picked, 'YYYY-MM-DD, HH:mm', 'en'))}
        styleContainer={fieldState.error && styles.wrong}
      />
      <ErrorText error={fieldState.error} />
    </View>
  );
}

function VisitorsCar() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { field, fieldState } = useController<VisitorRequestValues, 'car'>({ name: 'car' });
  // The form uses null for "no car", but the code below tests for undefined. Without this
  // conversion, isEdit would be true for an empty field.
  const car = field.value ?? undefined;
  // Serves both the add button and the edit press. With a car already chosen, isEdit is true and
  // the current car goes along; otherwise selectedCarData is undefined.
  const choose = () =>
    navigation.navigate('AddCarDetails', {
      state: { source: 'VISITOR_ACCESS', isEdit: car !== undefined, selectedCarData: car },
    });
  return (
    <Labelled label={t('requestDetails.carDetails')}>
      {car ? (
        <ParkingListItem
          name={car.carTypeName}
          vehicleNo={`${car.car_number_plate} ${car.car_number_letters}`}
          colorCode={car.carColor}
          onEditPress={choose}
        />
      ) : (
        <ButtonWithArrow title={t('addCarDetails')} onPress={choose} />
      )}
      <ErrorText error={fieldState.error} />
    </Labelled>
  );
}

const styles = StyleSheet.create({
  part: { gap: rV(8) },
  wrong: { borderColor: KivoColors.kivo_system_error_main },
});
