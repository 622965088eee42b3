import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { Loaded } from '@/components/lists/Loaded';
import type { ScreenProps } from '@/core/navigation';
import { OfferFields } from '../components/OfferFields';
import { EditOfferSchema, type OfferContent, offerContentOf, useEditOffer } from '../data/offerForm';
import { type OfferRecord, useOfferDetailsData } from '../data/offers';

/** Changes the texts and pictures of an offer. Its period and audience stay. */
export default function EditOffer(props: ScreenProps<'EditOffer'>) {
  const { t } = useTranslation();
  const details = useOfferDetailsData(props.route.params.id);
  return (
    <SafeView>
      <Header name={t('createOffer.edit')} navigation={props.navigation} />
      <Loaded query={details}>{stored => <OfferForm {...props} stored={stored} />}</Loaded>
    </SafeView>
  );
}

function OfferForm({
  route: { params },
  navigation,
  stored,
}: ScreenProps<'EditOffer'> & { stored: OfferRecord }) {
  const { t } = useTranslation();
  const form = useForm<OfferContent>({
    defaultValues: offerContentOf(stored),
    resolver: zodResolver(EditOfferSchema(t)),
  });
  const edit = useEditOffer(params.id, params.selectedCategory);
  return (
    <FormPage
      form={form}
      change={edit}
      onSave={offer => edit.mutate({ offer, onSuccess: () => navigation.goBack() })}
    >
      <OfferFields control={form.control} stored={stored} />
    </FormPage>
  );
}
