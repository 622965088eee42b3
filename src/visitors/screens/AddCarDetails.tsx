import { zodResolver } from '@hookform/resolvers/zod';
import { useState } from 'react';
import { type UseFormReturn, useController, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { RemoveAnyTypeModal } from '@/components/alerts/RemoveAnyTypeModal';
import { IconButton } from '@/components/buttons/IconButton';
import { FormPage } from '@/components/forms/FormPage';
import { SafeView } from '@/components/frame/SafeView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { ErrorText } from '@/components/text/ErrorText';
import { Labelled } from '@/components/text/headings';
import { useReturnToOpener } from '@/components/useReturnToOpener';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import { AbilitySubjects, useAbility } from '@/core/permissions';
import { rS } from '@/core/theme/scale';
import { TrashIcon } from '@/icons/general';
import { CarAccordion } from '../components/CarAccordion';
import {
  type CarData,
  CarFormSchema,
  type CarFormState,
  carFormStateOf,
  useDeleteCar,
  useGetCarsDataAndColors,
  useSaveCar,
} from '../data/cars';

/** A resident's own car, which is stored, or a visitor's, which is handed back to the request's form. */
export default function AddCarDetails({
  route,
  navigation,
}: ScreenProps<'AddCarDetails' | 'ParkingAddCarDetails'>) {
  const { t } = useTranslation();
  const { state } = route.params;
  const isVisitors = state.source === 'VISITOR_ACCESS';
  const stored = state.isEdit && !isVisitors ? state.selectedCarData : undefined;
  const handed = state.isEdit && isVisitors ? state.selectedCarData : undefined;
  const form = useForm({
    defaultValues: handed ?? carFormStateOf(stored),
    resolver: zodResolver(CarFormSchema(t)),
  });
  const features = useGetCarsDataAndColors();
  const save = useSaveCar(stored?.id);
  const remove = useDeleteCar();
  const [isAsking, setIsAsking] = useState(false);
  const mayDelete = useAbility().can('DELETE', AbilitySubjects.PARKING_CAR_SUBJECT);

  const returnToOpener = useReturnToOpener();
  const handBack = (carData: CarData | null) => returnToOpener('VisitorAddNewAccess', { carData });

  function submit(values: CarFormState) {
    if (!isVisitors) return save.mutate({ values, onSuccess: navigation.goBack });
    const carData = { ...values, carTypeName: values.carMakeValue, carColor: values.carColorValue };
    if (handBack(carData)) AlertHelper.showMessage('success', t('carAddedSuccess'));
  }

  const afterDelete = () => {
    setIsAsking(false);
    navigation.goBack();
  };

  const trash = (
    <IconButton label={t('deleteCar')} onPress={() => (isVisitors ? handBack(null) : setIsAsking(true))}>
      <TrashIcon />
    </IconButton>
  );

  return (
    <SafeView>
      <MainHeader
        title={t(state.isEdit ? 'editCarDetails' : 'addCarDetails')}
        rightCont={state.isEdit && mayDelete && trash}
      />
      <FormPage form={form} change={save} onSave={submit}>
        {features.isLoadingError && <LoadFailedLine onRetry={features.refetch} />}
        <Feature kind="carMake" form={form} features={features} />
        <Feature kind="carColor" form={form} features={features} />
        <Labelled label={t('registrationPlate')}>
          <View style={styles.plate}>
            <IconTextInputController
              control={form.control}
              name="car_number_plate"
              placeholder={t('enterNumbers')}
              disabledTitle
              disableAutoParseArabic
              textInputProps={{ keyboardType: 'number-pad' }}
              mainContainerStyle={styles.digits}
            />
            <IconTextInputController
              control={form.control}
              name="car_number_letters"
              placeholder={t('enterLetters')}
              disabledTitle
              disableAutoParseArabic
              textInputProps={{ autoCorrect: false }}
              mainContainerStyle={styles.letters}
            />
          </View>
        </Labelled>
      </FormPage>
      <RemoveAnyTypeModal
        visible={isAsking}
        header={t('deleteCar')}
        subHeader={t('deleteCarText')}
        loading={remove.isPending}
        onRemovePress={() => stored && remove.mutate({ carID: stored.id, onSuccess: afterDelete })}
        onRequestClose={() => setIsAsking(false)}
      />
    </SafeView>
  );
}

const kinds = {
  carMake: { title: 'selectCarMake', placeholder: 'selectMake', list: 'carLists' },
  carColor: { title: 'selectCarColor', placeholder: 'selectColor', list: 'carColorsList' },
} as const;

type FeatureProps = {
  kind: keyof typeof kinds;
  form: UseFormReturn<CarFormState>;
  features: ReturnType<typeof useGetCarsDataAndColors>;
};

function Feature({ kind, form: { control }, features }: FeatureProps) {
  const { t } = useTranslation();
  const { title, placeholder, list } = kinds[kind];
  const { field, fieldState } = useController({ control, name: `${kind}Value` });
  const shown = useController({ control, name: `${kind}Title` }).field;
  return (
    <Labelled label={t(title)}>
      <CarAccordion
        data={features.data?.[list]}
        isLoading={features.isLoading}
        value={shown.value}
        placeholder={t(placeholder)}
        isWrong={fieldState.invalid}
        onSelect={(value, name) => {
          field.onChange(value);
          shown.onChange(name);
        }}
      />
      <ErrorText error={fieldState.error} />
    </Labelled>
  );
}

const styles = StyleSheet.create({
  plate: { flexDirection: 'row', gap: rS(8) },
  digits: { flex: 60 },
  letters: { flex: 38 },
});
