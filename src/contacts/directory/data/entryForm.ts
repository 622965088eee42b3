import type { TFunction } from 'i18next';
import { z } from 'zod';
import { requiredText } from '@/core/rules';
import { filePart } from '@/device/filePart';
import type { PickedImage } from '@/device/photos';

export const LONGEST_PHONE_NUMBER = 14;

type EntryPurpose = 'add' | 'update';

export const entrySchema = (t: TFunction, purpose: EntryPurpose) =>
  z.object({
    /** Newly picked. */
    logo: z.custom<PickedImage | null>(),
    name: requiredText(
      t(purpose === 'add' ? 'dashboard.ownerFlow.nameRequired' : 'UserDetailsForm.requiredField'),
    ),
    representativeName: z.string(),
    phone_number: z
      .string()
      .min(1, t('dashboard.ownerFlow.phoneNumberRequired'))
      .regex(/^(0|9|8)\d{2,}$/, t('dashboard.ownerFlow.phoneNotValid'))
      .max(LONGEST_PHONE_NUMBER, t('dashboard.ownerFlow.phoneNotValid')),
    email: z.string(),
  });

export type EntryValues = z.infer<ReturnType<typeof entrySchema>>;

const partsInOrder = {
  add: ['entity_name', 'representative_name', 'phone_number', 'email', 'status'],
  update: ['phone_number', 'email', 'entity_name', 'status', 'representative_name'],
} as const;

export async function entryBody(
  { logo, name, representativeName, ...rest }: EntryValues,
  purpose: EntryPurpose,
) {
  const body = new FormData();
  if (logo) {
    const { path, mime } = logo;
    body.append('logo', await filePart({ uri: path, name: path.split('/').at(-1) ?? '', type: mime }));
  }
  const parts = { ...rest, entity_name: name, representative_name: representativeName, status: '1' };
  for (const part of partsInOrder[purpose]) {
    if (part !== 'email' || parts.email) body.append(part, parts[part]);
  }
  return body;
}
