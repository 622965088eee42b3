/*
 * Renders the inputs for an offer's content: category, texts and two pictures. Each is bound by
 * name to the `control` of the caller's form, so values and errors live there. Whether `stored` is
 * given switches between editing and creating. A picture field opens a sheet for choosing a photo,
 * and the sheet's result goes straight into the form.
 */
import { useState } from 'react';
import { type Control, useController } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { AppDropDownController } from '@/components/forms/AppDropDownController';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { PhotoSourceSheet } from '@/components/media/PhotoSourceSheet';
import { UploadButton } from '@/components/media/UploadButton';
import { Labelled } from '@/components/text/headings';
import { HP } from '@/core/theme/scale';
import { useOfferCategories } from '../data/categories';
import type { OfferContent } from '../data/offerForm';
import type { OfferRecord } from '../data/offers';

/**
 * `Values` may hold more than the content, as `NewOffer` does with its dates and audience.
 */
type OfferFieldsProps<Values extends OfferContent> = {
  control: Control<Values>;
  /** The offer that is edited. */
  stored?: OfferRecord;
};

/** What an offer says and shows. */
export function OfferFields<Values extends OfferContent>({ stored, ...form }: OfferFieldsProps<Values>) {
  const { t } = useTranslation();
  // Queries only while the store holds no categories, since `readsAnew` isn't passed. The dropdown
  // gets the whole result, loading and error state included.
  const categories = useOfferCategories();
  // TypeScript doesn't accept a `Control` of a wider form as one of `OfferContent`. The cast holds
  // because only fields of `OfferContent` are addressed through it.
  const control = form.control as unknown as Control<OfferContent>;
  // The star appears on creating only, although `EditOfferSchema` demands these texts and pictures
  // too.
  const star = stored ? '' : '*';

  return (
    <>
      <AppDropDownController
        control={control}
        name="category_id"
        title={t('createOffer.category')}
        placeholder={t('createOffer.categoryLabel')}
        data={categories}
        stored={stored?.category}
        autoSelect={!stored}
      />
      <PictureField control={control} name="provider_logo" title={t('createOffer.providerLogo') + star} />
      <IconTextInputController
        control={control}
        name="provider_name"
        title={t('createOffer.provider') + star}
        placeholder={t('createOffer.providerLabel')}
      />
      <IconTextInputController
        control={control}
        name="offer_title"
        title={t('createOffer.title') + star}
        placeholder={t('createOffer.titleLabel')}
      />
      <IconTextInputController
        control={control}
        name="offer_description"
        title={t('createOffer.description') + star}
        placeholder={t('createOffer.descriptionLabel')}
        isMultiline
        customHeight={HP(25)}
      />
      <PictureField control={control} name="image" title={t('createOffer.detailPhoto') + star} />
    </>
  );
}

// Left to itself, an iPhone crops to 200 pixels square.
const frames = { provider_logo: { width: 400, height: 400 }, image: { width: 1200, height: 720 } };

/**
 * `name` is limited to the keys of `frames`, so a further picture field needs its crop size there
 * first.
 */
type PictureFieldProps = { control: Control<OfferContent>; name: keyof typeof frames; title: string };

function PictureField({ control, name, title }: PictureFieldProps) {
  const { t } = useTranslation();
  // The value is null without a picture, `{ url }` for a stored one, or the photo just picked.
  // Deleting sets null, which both offer schemas reject: a picture can be replaced, but the form
  // doesn't validate without one.
  const { field, fieldState } = useController({ control, name });
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <Labelled role="group" aria-label={title} label={title}>
      <UploadButton
        hideLabel
        title={t('common.uploadPhoto')}
        subTitle={t('newAnnouncement.clickToUpload')}
        media={field.value && [field.value]}
        errors={fieldState.error?.message}
        onPress={() => setIsChoosing(true)}
        onDeleteImage={() => field.onChange(null)}
      />
      <PhotoSourceSheet
        crop={frames[name]}
        isVisible={isChoosing}
        onClose={() => setIsChoosing(false)}
        onPick={field.onChange}
      />
    </Labelled>
  );
}
