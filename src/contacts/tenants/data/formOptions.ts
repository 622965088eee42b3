import type { ParseKeys, TFunction } from 'i18next';
import type { FieldPath, FieldValues } from 'react-hook-form';
import type { TextInputProps } from 'react-native';
import type { UploadPictureDialogueProps } from '@/components/media/UploadPictureDialogue';
import type { Destination } from '@/core/navigation';
import { FILE_TYPE, FILE_TYPE_IMAGES_AND_SVG, FILE_TYPE_NO_POWERPOINT_TEXT_SVG } from '@/device/documents';
import { companyRelationData, type RelatedCompanyEntry } from './relatedCompanies';
import { LONGEST_NATIONAL_ID, REGISTRATION_DIGITS, TAX_DIGITS } from './rules';
import type { TenantForm, TenantFormValues } from './tenantForm';

export const InputsTypes = {
  SELECT: 'select',
  TEXT: 'text',
  FILE: 'file',
  RADIO: 'radio',
  NAVIGATION: 'navigation',
  UI: 'ui',
  DATE: 'date',
  PHONE: 'phone',
  SINGLE_CHECK: 'single_check',
} as const;

const { SELECT, TEXT, FILE, RADIO, NAVIGATION, UI, DATE, PHONE, SINGLE_CHECK } = InputsTypes;

type Kind<Type, Settings = unknown> = { type: Type; label?: string; placeholder?: string } & Settings;

type Bound<Values extends FieldValues> =
  | Kind<typeof TEXT, { input?: TextInputProps }>
  | Kind<typeof FILE, { upload: UploadPictureDialogueProps }>
  | Kind<typeof RADIO, { options: { value: string; title: string }[] }>
  /** Without options it offers the nationalities. */
  | Kind<typeof SELECT, { options?: { id: number; name: string }[] }>
  | Kind<typeof DATE>
  | Kind<typeof PHONE, { nameCountry: FieldPath<Values> }>
  | Kind<typeof SINGLE_CHECK, { label: string }>
  | Kind<typeof NAVIGATION, { navigateTo: Destination }>;

/** One place in a form: a field, or a note among the fields. */
export type FormOptionItem<Values extends FieldValues> =
  (Bound<Values> & { name: FieldPath<Values> }) | Kind<typeof UI, { name?: undefined }>;

type TenantItem = FormOptionItem<TenantFormValues>;

const present = (items: (TenantItem | false | undefined)[]) => items.filter(item => !!item);

const text = <const Name extends string>(
  t: TFunction,
  name: Name,
  title: ParseKeys,
  input?: TextInputProps,
) => ({
  type: TEXT,
  name,
  label: t(title),
  placeholder: `${t('enter')} ${t(title)}`,
  input,
});

const required = <const Item extends { label: string }>(item: Item) => ({ ...item, label: `${item.label}*` });

const MEGABYTES_A_FILE = 25;

const sharedItems = (t: TFunction) =>
  ({
    disclaimer: { type: UI, label: t('contacts.disclaimer') },
    nameEn: required(text(t, 'name_en', 'contacts.company_name_en')),
    nameAr: required(text(t, 'name_ar', 'contacts.company_name_ar')),
    website: text(t, 'website', 'contacts.website', { keyboardType: 'url', autoCapitalize: 'none' }),
    source: text(t, 'source', 'UserDetailsForm.contactSource'),
    note: {
      type: TEXT,
      name: 'note',
      label: t('leasing.sublease.additionalNote'),
      placeholder: t('leasing.sublease.enterAdditionalNote'),
      input: { multiline: true, numberOfLines: 6 },
    },
    documents: {
      type: FILE,
      name: 'documents_preview',
      label: t('documents'),
      upload: {
        pickerType: 'file',
        filesTypes: FILE_TYPE_NO_POWERPOINT_TEXT_SVG,
        maxFiles: 10,
        maxSize: MEGABYTES_A_FILE,
        noteText: t('CreateTenant.documentPlaceholder'),
      },
    },
  }) satisfies Record<string, TenantItem>;

const logo = (t: TFunction, upload: UploadPictureDialogueProps) => ({
  type: FILE,
  name: 'company_logo_preview' as const,
  upload: {
    ...upload,
    maxFiles: 1,
    maxSize: MEGABYTES_A_FILE,
    title: t('contacts.addLogo'),
    noteText: t('contacts.companyLogoCaption'),
  },
});

type Mode = { t: TFunction; isEdit?: boolean; isSubLease?: boolean };

export function tenantIndividualOptions({
  t,
  isEdit,
  isSubLease,
  isCompanyFlow,
}: Mode & { isCompanyFlow?: boolean }) {
  const { disclaimer, source, note, documents } = sharedItems(t);
  const isContact = !isSubLease;
  return present([
    isContact && isEdit && disclaimer,
    required(text(t, 'first_name', 'UserDetailsForm.first_name')),
    required(text(t, 'last_name', 'UserDetailsForm.last_name')),
    isContact && {
      type: RADIO,
      name: 'gender',
      label: t('UserDetailsForm.gender'),
      options: (['male', 'female'] as const).map(value => ({ value, title: t(`common.${value}`) })),
    },
    isContact && {
      type: DATE,
      name: 'georgian_birthdate',
      label: t('UserDetailsForm.date'),
      placeholder: t('CreateTenant.dobPlaceholder'),
    },
    text(t, 'national_id', 'UserDetailsForm.nationalIdResidencePermit', { maxLength: LONGEST_NATIONAL_ID }),
    isContact && { type: SELECT, name: 'nationality' },
    required({
      type: PHONE,
      name: 'phone_number',
      nameCountry: 'phone_country_code',
      label: t('UserDetailsForm.phoneNumber'),
    }),
    isContact &&
      text(t, 'email', 'UserDetailsForm.email', { keyboardType: 'email-address', autoCapitalize: 'none' }),
    isContact && !isCompanyFlow && source,
    isSubLease && note,
    !isCompanyFlow && documents,
    isContact &&
      !isEdit && {
        type: SINGLE_CHECK,
        name: 'invited',
        label: t('UserDetailsForm.sendInvite'),
        placeholder: t('UserDetailsForm.inviteMessage'),
      },
  ]);
}

export function tenantCompanyOptions({ t, isEdit, isSubLease, form }: Mode & { form: TenantForm }) {
  const { disclaimer, nameEn, nameAr, website, source, note, documents } = sharedItems(t);
  const isContact = !isSubLease;
  const digits = (maxLength: number): TextInputProps => ({ keyboardType: 'numeric', maxLength });
  return present([
    isContact && isEdit && disclaimer,
    isContact && {
      ...logo(t, { pickerType: 'file', filesTypes: FILE_TYPE_IMAGES_AND_SVG }),
      label: t('contacts.companyInformation'),
    },
    nameEn,
    nameAr,
    text(t, 'commercial_registration_no', 'contacts.companyRegistrationNo', digits(REGISTRATION_DIGITS)),
    text(t, 'tax_identifier_no', 'contacts.taxIdentifierNo', digits(TAX_DIGITS)),
    isContact && text(t, 'address', 'contacts.nationalAddress'),
    isContact && website,
    isContact && source,
    isContact && {
      type: NAVIGATION,
      name: 'related_companies',
      label: t('contacts.addRelatedCompanies'),
      placeholder: t('contacts.addRelatedCompaniesSubtitle'),
      navigateTo: ['RelatedCompanies', { parentForm: form }],
    },
    isSubLease && note,
    documents,
  ]);
}

export function relatedCompanyOptions({ t }: Mode): FormOptionItem<RelatedCompanyEntry>[] {
  const { nameEn, nameAr, website } = sharedItems(t);
  return [
    logo(t, { pickerType: 'images', filesTypes: [FILE_TYPE.images] }),
    {
      type: SELECT,
      name: 'relation_type',
      placeholder: `${t('select')} ${t('contacts.companyRelation')}`,
      options: companyRelationData(t),
    },
    nameEn,
    nameAr,
    website,
  ];
}
