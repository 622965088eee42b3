/*
 * Serves adding and editing alike: with `eventData` in the route the form starts from that record,
 * otherwise from empty fields. Saving runs `submit`, which stops at the first objection or else
 * builds the body and hands it, with the banner, to the save hook. The screen closes only after
 * success, so the typed values remain for another try. For the request, the picked place is read
 * from the route's `position` and not from the form values.
 */
import { type Control, useController, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { FormHeading, FormPage } from '@/components/forms/FormPage';
import { typedText } from '@/components/forms/field';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { UploadButton } from '@/components/media/UploadButton';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import { openGalleryGlobalFunction } from '@/data/picking';
import { LocationPicker } from '@/properties/components/LocationPicker';
import { PeriodFields } from '../../components/PeriodFields';
import { AudienceFields } from '../components/AudienceFields';
import {
  type AnnouncementValues,
  announcementBody,
  announcementDefaultValues,
  locationOf,
  objectionToAnnouncement,
  useSaveAnnouncement,
} from '../data/announcementForm';

/**
 * In megabytes; handed to the gallery as the limit for the one picture.
 */
const LARGEST_BANNER_MB = 3.2;

/** Publishes an announcement, or changes one. */
export default function NewAnnouncement({ route, navigation }: ScreenProps<'NewAnnouncement'>) {
  const { t } = useTranslation();
  // The params may be missing altogether, as when the add button of the list opens this screen.
  const { eventData, eventQuery, position } = route.params ?? {};
  // The default values count when the form is first made. A `position` that arrives later in the
  // route therefore doesn't reset what was typed.
  const form = useForm({ defaultValues: announcementDefaultValues(eventData) });
  const { control } = form;
  // Lives as long as the screen and remembers what was stored, so a second press after a failure
  // goes on with the same record.
  const save = useSaveAnnouncement(eventData, eventQuery);

  const submit = (values: AnnouncementValues) => {
    const objection = objectionToAnnouncement(values);
    // The objection is a translation key. Returning here keeps the refused values in the form and
    // sends nothing.
    if (objection) return AlertHelper.showError(t(objection));
    const body = announcementBody(values, eventData, position);
    save.mutate({ body, banner: values.banner, onSuccess: () => navigation.goBack() });
  };

  // Title and details share one template: the name selects the form field as well as its texts and
  // its error, so another name in that list needs translations under the same pattern. Only
  // `details` takes several lines.
  return (
    <SafeView>
      <Header
        name={t(eventData ? 'announcements.eventDetails.editEvent' : 'newAnnouncement.title')}
        navigation={navigation}
      />
      <FormPage form={form} change={save} onSave={submit}>
        <FormHeading title={t('newAnnouncement.generalInformation')} />
        {(['title', 'details'] as const).map(name => (
          <IconTextInputController
            key={name}
            control={control}
            name={name}
            rules={typedText(t(`newAnnouncement.errors.${name}`))}
            title={t(`newAnnouncement.formRequest.${name}`)}
            placeholder={t(`newAnnouncement.formRequest.${name}Placeholder`)}
            isMultiline={name === 'details'}
            textInputProps={{ autoCapitalize: 'sentences' }}
          />
        ))}
        <LocationPicker
          form={form}
          title={t('newAnnouncement.formRequest.location')}
          placeholder={t('newAnnouncement.formRequest.locationPlaceholder')}
          text={locationOf(eventData, position)}
        />
        <FormHeading title={t('newAnnouncement.banner')} />
        <BannerField control={control} />
        <FormHeading title={t('newAnnouncement.date&time')} />
        <PeriodFields control={control} />
        <AudienceFields form={form} />
      </FormPage>
    </SafeView>
  );
}

/**
 * Binds the picture to the form's `banner`. Picking replaces the value and deleting sets it to
 * null, but neither touches the server: uploads and deletions wait until the form is saved.
 */
function BannerField({ control }: { control: Control<AnnouncementValues> }) {
  const { t } = useTranslation();
  const { field } = useController({ control, name: 'banner' });
  const pick = () =>
    openGalleryGlobalFunction({
      maxFiles: 1,
      maxSize: LARGEST_BANNER_MB,
      // With `maxFiles` at 1 the first photo is the only one, so it is taken out of the array.
      successCallback: ([photo]) => field.onChange(photo),
    });
  // `media` is a list, so the picture is wrapped in one; without a picture the null is passed on
  // as it is.
  return (
    <UploadButton
      hideLabel
      media={field.value && [field.value]}
      title={t('newAnnouncement.uploadEventPhoto')}
      subTitle={t('newAnnouncement.clickToUpload')}
      onPress={pick}
      onDeleteImage={() => field.onChange(null)}
    />
  );
}
