/*
 * Edits the flow settings of one service category: number visibility, submission time, capacity
 * and permissions. The category ID from the route selects the record, which is turned into form
 * values, edited by four controlled cards and checked as a whole on save. A fault stops the save
 * with an alert; otherwise the values become a payload and are sent. Success opens a pop-up, and
 * closing that is what leaves the screen.
 */
import { useState } from 'react';
import { Controller, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { PopUp } from '@/components/alerts/PopUp';
import { evenly } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { Loaded } from '@/components/lists/Loaded';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import type { ServiceFlowSettingsRecord } from '@/requests/data/categories';
import {
  NumberVisibilityCard,
  PermissionsCard,
  RequestCapacityCard,
  SubmitRequestBeforeCard,
} from '../components/FlowCards';
import { useServiceFlowDetailsData, useUpdateNumbersVisibility } from '../data/flow';
import { type FlowValues, flowFault, flowPayload, flowValues } from '../data/flowForm';

type Props = ScreenProps<'ServiceFlowDetails'>;

/** The rules by which the requests of one category are raised and handled. */
export default function ServiceFlowDetails(props: Props) {
  const { t } = useTranslation();
  // The two params have separate jobs: categoryID decides which settings are loaded and saved,
  // while flow only picks the header title. Any flow other than HOME gets the neighbourhood title.
  const { categoryID, flow } = props.route.params;
  const stored = useServiceFlowDetailsData(categoryID);
  return (
    <SafeView>
      <Header
        name={t(flow === 'HOME' ? 'homeService' : 'neighbourhoodService')}
        navigation={props.navigation}
      />
      <Loaded query={stored} isForm>
        {record => <Form {...props} record={record} stored={stored} />}
      </Loaded>
    </SafeView>
  );
}

/**
 * Here the record is required, since this form only ever edits; stored is passed along as well
 * because FormPage takes the query itself.
 */
type FormProps = Props & {
  record: ServiceFlowSettingsRecord;
  stored: ReturnType<typeof useServiceFlowDetailsData>;
};

function Form({ route, navigation, record, stored }: FormProps) {
  const { t } = useTranslation();
  // No resolver is set, so the rules are applied in save through flowFault. Cards already edited
  // keep their values when a refetched record resets the form.
  const form = useForm({ values: flowValues(record), resetOptions: { keepDirtyValues: true } });
  const { control } = form;
  const update = useUpdateNumbersVisibility();
  const [isSaved, setIsSaved] = useState(false);

  const save = (values: FlowValues) => {
    const fault = flowFault(values);
    // The fault is the last part of a translation key, so every value flowFault can return needs
    // an entry under serviceFlowRules. Returning here keeps faulty values from reaching the
    // mutation.
    if (fault) return AlertHelper.showError(t('common.error'), t(`serviceFlowRules.${fault}`));
    update.mutate({
      payload: flowPayload(values, route.params.categoryID),
      // Does not navigate yet: the user stays on the form until the pop-up is dismissed.
      onSuccess: () => setIsSaved(true),
    });
  };

  // Each card receives a whole branch of the form as its value and hands back a replacement
  // through field.onChange, so a card has to pass on the complete branch and not just the part
  // that changed.
  return (
    <>
      <FormPage
        form={form}
        change={update}
        stored={stored}
        onSave={save}
        secondButton={
          <MainButton
            variation="textNoFill"
            title={t('common.cancel')}
            styleButton={evenly}
            onPress={navigation.goBack}
          />
        }
      >
        <Controller
          control={control}
          name="visibilities"
          render={({ field }) => (
            <NumberVisibilityCard numbersVisibility={field.value} setNumbersVisibility={field.onChange} />
          )}
        />
        <Controller
          control={control}
          name="submitRequests"
          render={({ field }) => (
            <SubmitRequestBeforeCard submitRequests={field.value} setSubmitRequests={field.onChange} />
          )}
        />
        <Controller
          control={control}
          name="capacityData"
          render={({ field }) => (
            <RequestCapacityCard capacityData={field.value} setCapacityData={field.onChange} />
          )}
        />
        <Controller
          control={control}
          name="permissions"
          render={({ field }) => (
            <PermissionsCard permissionData={field.value} setPermissionData={field.onChange} />
          )}
        />
      </FormPage>
      <PopUp
        variation="successful"
        translation="translation"
        isCentered
        visible={isSaved}
        title={t('successfully')}
        subtitle={t('successfullDescription')}
        onRequestClose={() => {
          // Hides the pop-up before navigating, so it is not left visible over the screen being
          // returned to.
          setIsSaved(false);
          navigation.goBack();
        }}
      />
    </>
  );
}
