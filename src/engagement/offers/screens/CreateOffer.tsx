import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { FormHeading, FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import { PeriodFields } from '../../components/PeriodFields';
import { OfferAudience } from '../components/OfferAudience';
import { OfferFields } from '../components/OfferFields';
import {
  CreateOfferSchema,
  emptyOffer,
  type NewOffer,
  objectionToOffer,
  useCreateOffer,
} from '../data/offerForm';

export default function CreateOffer({ navigation }: ScreenProps<'CreateOffer'>) {
  const { t } = useTranslation();
  const form = useForm<NewOffer>({
    defaultValues: emptyOffer(),
    resolver: zodResolver(CreateOfferSchema(t)),
  });
  const creation = useCreateOffer();

  const createNewOffer = (offer: NewOffer) => {
    const objection = objectionToOffer(offer);
    if (objection) AlertHelper.showError(objection);
    else creation.mutate({ offer, onSuccess: () => navigation.goBack() });
  };

  return (
    <SafeView>
      <Header name={t('createOffer.header')} navigation={navigation} />
      <FormPage form={form} change={creation} onSave={createNewOffer} saveTitle={t('createOffer.publish')}>
        <OfferFields control={form.control} />
        <FormHeading title={t('newAnnouncement.date&time')} />
        <PeriodFields control={form.control} />
        <OfferAudience form={form} />
      </FormPage>
    </SafeView>
  );
}
