import { zodResolver } from '@hookform/resolvers/zod';
import { useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { AgeRequiredContent } from '@/components/alerts/AgeRequiredContent';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import {
  Admission,
  BookingLimits,
  FacilityTypeSection,
  WorkingDaysCards,
  WorkingHours,
} from '../components/FacilityFields';
import { FacilityImagePicker } from '../components/FacilityImagePicker';
import {
  type FacilityRequestBody,
  useAddNewFacility,
  useUpdateFacility,
  useUploadFacilityPhoto,
} from '../data/facilities';
import {
  type FacilityFormValues,
  FacilitySchema,
  facilityBody,
  facilityDefaultValues,
} from '../data/facilityForm';

type Version = { id: number; body: FacilityRequestBody };

/** Adds a facility to a community, or changes one. */
export default function AddNewFacility({ route, navigation }: ScreenProps<'AddNewFacility'>) {
  const { t } = useTranslation();
  const { complexID, facilityData } = route.params ?? {};
  const initial = facilityDefaultValues(facilityData);
  const form = useForm({ defaultValues: initial, resolver: zodResolver(FacilitySchema(t)) });
  const { control } = form;

  const add = useAddNewFacility();
  const update = useUpdateFacility();
  const upload = useUploadFacilityPhoto();
  const [pendingUpdate, setPendingUpdate] = useState<Version>();
  // When the photo fails, what is stored already is not sent again.
  const stored = useRef<Version>(undefined);

  const finish = (version: Version) => {
    stored.current = version;
    const { photo } = form.getValues();
    if (photo && 'path' in photo)
      return upload.mutate({ id: version.id, photo, onSuccess: navigation.goBack });
    AlertHelper.showMessage('success', t('alerts.success'));
    navigation.goBack();
  };
  const send = (version: Version) => update.mutate({ ...version, onSuccess: () => finish(version) });
  const save = (values: FacilityFormValues) => {
    const body = facilityBody(values, complexID);
    const last = stored.current;
    if (last && JSON.stringify(last.body) === JSON.stringify(body)) finish(last);
    else if (facilityData) setPendingUpdate({ id: facilityData.id, body });
    else if (last) send({ id: last.id, body });
    else add.mutate({ body, onSuccess: answer => finish({ id: Number(answer?.data?.id), body }) });
  };

  const nameField = (name: 'name_en' | 'name_ar', title: string) => (
    <IconTextInputController
      control={control}
      name={name}
      title={`${title}*`}
      placeholder={t('newProfile.facilities.enterFacility')}
      textInputProps={{ autoCapitalize: 'words' }}
    />
  );
  const updateTitle = `${t('common.update')} ${t('facility')}`;

  return (
    <SafeView>
      <Header
        name={t(`newProfile.facilities.${facilityData ? 'EditFacilityHeader' : 'AddNewFacilityHeader'}`)}
        navigation={navigation}
      />
      <FormPage
        form={form}
        change={{
          isPending: add.isPending || update.isPending || upload.isPending,
          error: update.error ?? add.error,
        }}
        saveTitle={facilityData && t('common.update')}
        onSave={save}
      >
        <FacilityTypeSection control={control} />
        <FacilityImagePicker control={control} />
        {nameField('name_en', t('newProfile.facilities.facilityName'))}
        {nameField('name_ar', t('newProfile.facilities.facilityArName'))}
        <IconTextInputController
          control={control}
          name="description"
          isMultiline
          placeholder={t('newProfile.facilities.description')}
          textInputProps={{ autoCapitalize: 'sentences' }}
        />
        <WorkingDaysCards control={control} />
        <WorkingHours form={form} initial={initial} />
        <BookingLimits form={form} initial={initial} />
        <Admission control={control} />
      </FormPage>
      <CustomAlert visible={pendingUpdate !== undefined} onClosePress={() => setPendingUpdate(undefined)}>
        <AgeRequiredContent
          title={updateTitle}
          subtitle={t('updateFacilityMsg')}
          buttonTitle={updateTitle}
          onGoPress={() => {
            if (pendingUpdate) send(pendingUpdate);
            setPendingUpdate(undefined);
          }}
          onCancelPress={() => setPendingUpdate(undefined)}
        />
      </CustomAlert>
    </SafeView>
  );
}
