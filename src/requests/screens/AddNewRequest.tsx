import { zodResolver } from '@hookform/resolvers/zod';
import { useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Question } from '@/components/alerts/Question';
import { FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { RequestsTermsBoxWithWebView } from '@/components/inputs/RequestsTermsBoxWithWebView';
import { Disclaimer } from '@/components/text/Disclaimer';
import { navigationRef, type ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { IconSR } from '@/icons/general';
import { NewRequestFields } from '../components/NewRequestFields';
import { RequestBookingPicker } from '../components/RequestBookingPicker';
import { leaveForRequestsList, resetToRequestsList } from '../components/showRequests';
import { useRescheduleRequest } from '../data/appointments';
import { SERVICE_CATEGORIES } from '../data/categories';
import {
  asksForLocation,
  emptyRequest,
  managerRequestBody,
  NewRequestSchema,
  type NewRequestValues,
  requestBody,
  useAddManagerRequest,
  useAddRequest,
  useUnitLookup,
} from '../data/newRequest';
import type { RequestID } from '../data/requests';

const { NEIGHBOURHOOD, MANAGER_REQUEST } = SERVICE_CATEGORIES;

type Props = ScreenProps<'AddNewRequest'>;

/** Raises a request, or gives one another appointment. */
export default function AddNewRequest(props: Props) {
  const { t } = useTranslation();
  const { isReschedule, requestID, subCategoryID } = props.route.params;
  return (
    <SafeView>
      <Header
        name={t(isReschedule ? 'rescheduleRequest' : 'newRequest.title')}
        navigation={props.navigation}
      />
      {isReschedule && requestID ? (
        <Reschedule {...props} requestID={requestID} />
      ) : (
        <NewRequest key={subCategoryID} {...props} />
      )}
    </SafeView>
  );
}

function Reschedule({ route, navigation, requestID }: Props & { requestID: RequestID }) {
  const [isBooking, setIsBooking] = useState(true);
  const leftTo = useRef<string>(undefined);
  const reschedule = useRescheduleRequest(() => {
    // Whoever has gone on meanwhile stays there.
    if (navigationRef.getCurrentRoute()?.key === leftTo.current) resetToRequestsList({ activeTab: 'HOME' });
  });
  const leave = () => {
    if (!navigation.isFocused()) return;
    navigation.goBack();
    leftTo.current = navigationRef.getCurrentRoute()?.key;
  };
  return (
    <RequestBookingPicker
      subCategoryID={route.params.subCategoryID}
      show={isBooking}
      setShow={setIsBooking}
      onConfirm={newDate => reschedule.mutate({ requestID, newDate })}
      onCancel={leave}
    />
  );
}

function NewRequest({ route, navigation }: Props) {
  const { t } = useTranslation();
  const { position: maps, ...kind } = route.params;
  const userID = useAppSelector(state => state.user.data?.id);
  const provider = useAppSelector(state => state.serviceProvider.selectedServiceProviderData);
  const form = useForm({ defaultValues: emptyRequest, resolver: zodResolver(NewRequestSchema(t, kind)) });
  const [hasAgreed, setHasAgreed] = useState(false);
  const [asking, setAsking] = useState<'appointment' | 'location'>();
  const close = () => setAsking(undefined);

  const lookup = useUnitLookup();
  const add = useAddRequest();
  const addForManager = useAddManagerRequest();
  const isToManager = kind.mainRequestType === MANAGER_REQUEST.id;
  const isNeighbourhood = kind.mainCategoryID === NEIGHBOURHOOD.id;
  const sending = isToManager ? addForManager : add;

  function send(date_time?: string) {
    const values = form.getValues();
    const list = { activeTab: isNeighbourhood ? 'NEIGHBORHOOD' : 'HOME' } as const;
    if (isToManager) {
      const body = managerRequestBody(values, { date_time, maps });
      addForManager.mutate({ body, onSuccess: ({ id }) => leaveForRequestsList(navigation, list, id) });
    } else {
      const body = requestBody(values, { kind, userID, provider, date_time, maps });
      add.mutate({ body, onSuccess: () => leaveForRequestsList(navigation, list) });
    }
  }

  function submit({ model_id }: NewRequestValues) {
    if (isNeighbourhood) return send();
    lookup.mutate({
      unitID: model_id,
      onSuccess: isPlaced => setAsking(isPlaced ? 'appointment' : 'location'),
    });
  }

  function placeUnit() {
    close();
    const unit = { data: { model_id: form.getValues('model_id') } };
    // What has a place of its own keeps it, and the unit is elsewhere.
    const places = asksForLocation(kind)
      ? { prevScreenState: { ...unit, position: maps } }
      : { prevScreenState: unit, location: maps };
    navigation.navigate('GoogleMap', { prevScreenName: route.name, updateUnitLocation: true, ...places });
  }

  // A place that was chosen for one unit says nothing of another.
  function forgetPlace() {
    form.setValue('map', null);
    if (maps) navigation.setParams({ position: undefined });
  }

  return (
    <>
      <FormPage
        form={form}
        change={{ isPending: lookup.isPending || sending.isPending, error: sending.error }}
        onSave={submit}
        saveTitle={t(isNeighbourhood ? 'common.submit' : 'bookAppointment')}
        disabled={!hasAgreed}
      >
        <NewRequestFields form={form} kind={kind} onUnitChange={forgetPlace} />
        <RequestsTermsBoxWithWebView
          termsType="normalRequests"
          checkboxTermsAccepted={hasAgreed}
          onPress={() => setHasAgreed(!hasAgreed)}
        />
        <Disclaimer
          title={t('disclaimer')}
          subtitle={t('requests.disclaimerMessage')}
          containerStyle={styles.disclaimer}
        />
      </FormPage>
      {!isNeighbourhood && (
        <RequestBookingPicker
          subCategoryID={kind.subCategoryID}
          show={asking === 'appointment'}
          setShow={close}
          onConfirm={send}
        />
      )}
      <Question
        visible={asking === 'location'}
        onRequestClose={close}
        picture={<IconSR width={70} height={70} />}
        title={t('noLocation')}
        text={t('noLocationMsg')}
        textStyle={styles.quiet}
        answer={{ variation: 'textSolid', title: t('common.add'), onPress: placeUnit }}
        cancel={{ title: t('common.back'), onPress: close, styleTitle: styles.quiet }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  disclaimer: { width: '100%', minHeight: 0, marginTop: 0, marginHorizontal: 0 },
  quiet: { color: KivoColors.kivo_text_secondary },
});
