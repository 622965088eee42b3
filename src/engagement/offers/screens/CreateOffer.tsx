import { zodResolver } from '@hookform/resolvers/zod';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { DateTimeField } from '@/components/forms/DateField';
import { FormHeading, FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import { OfferAudience } from '../components/OfferAudience';
import { OfferFields } from '../components/OfferFields';
import { CreateOfferSchema, emptyOffer, type NewOffer, objectionTo, useCreateOffer } from '../data/offerForm';

const period = [
  ['startDateToShow', 'newAnnouncement.formRequest.startDate'],
  ['endDateToShow', 'newAnnouncement.formRequest.endDate'],
] as const;

export default function CreateOffer({ navigation }: ScreenProps<'CreateOffer'>) {
  const { t } = useTranslation();
  const [defaultValues] = useState(emptyOffer);
  const form = useForm<NewOffer>({ defaultValues, resolver: zodResolver(CreateOfferSchema(t)) });
  const creation = useCreateOffer();

  const createNewOffer = (offer: NewOffer) => {
    const objection = objectionTo(offer);
    if (objection) AlertHelper.showError(objection);
    else creation.mutate({ offer, onSuccess: () => navigation.goBack() });
  };

  return (
    <SafeView>
      <Header name={t('createOffer.header')} navigation={navigation} />
      <FormPage form={form} change={creation} onSave={createNewOffer} saveTitle={t('createOffer.publish')}>
        <OfferFields control={form.control} />
        <FormHeading title={t('newAnnouncement.date&time')} />
        <View>
          {period.map(([name, title]) => (
            <DateTimeField
              key={name}
              control={form.control}
              name={name}
              title={t('offers.dayAndTime', { day: t(title), time: t('newAnnouncement.formRequest.time') })}
              placeholder={t('newAnnouncement.formRequest.selectDateAndTime')}
            />
          ))}
        </View>
        <OfferAudience form={form} />
      </FormPage>
    </SafeView>
  );
}
