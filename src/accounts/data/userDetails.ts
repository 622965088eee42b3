import dayjs from 'dayjs';
import type { TFunction } from 'i18next';
import { z } from 'zod';
import type { CountryRecord } from '@/core/store/userState';

/** Arabic and Latin letters and blanks, and once among them another kind of space. */
function namePattern(shortest: number, further = '') {
  const letters = `[\\u0600-\\u065F\\u066A-\\u06EF\\u06FA-\\u06FFA-Za-z ${further}]+`;
  return new RegExp(`^(?=.{${shortest},30}$)(?=.*\\S)${letters}(\\s${letters})?$`);
}

/** The names of people. */
export const lettersRegExp = namePattern(1);
/** The user's own names. */
export const ownNameRegExp = namePattern(2, '_');

/** What a national ID or residence permit begins with. */
export const nationalIdReg = /^[123]/;

export const phoneNumberPattern =
  /^((\+[1-9]{1,4}[ -]*)|(\([0-9]{2,3}\)[ -]*)|([0-9]{2,4})[ -]*)*?[0-9]{3,4}?[ -]*[0-9]{3,4}?$/;

/** The pattern takes ages on long texts that don't fit, and no number is that long. */
export const isPhoneNumber = (text = '') => text.length <= 25 && phoneNumberPattern.test(text);

export const national_id_roles = z.string().nullish();

const isBeforeToday = (date?: string | null) => !date || dayjs(date).isBefore(dayjs().startOf('day'));

/** The rules that the forms for a person share. Fields that are not named here pass as they are. */
export const getCreationSchema = ({ t }: { t: TFunction }) =>
  z.looseObject({
    first_name: z.string().regex(lettersRegExp, t('UserDetailsForm.firstNameError')).nullish(),
    last_name: z.string(t('signUp.errorName')).regex(lettersRegExp, t('UserDetailsForm.lastNameError')),
    phone_number: z.string().refine(isPhoneNumber, t('signUp.errorMobile')).nullish(),
    national_id: national_id_roles,
    georgian_birthdate: z.string().nullish().refine(isBeforeToday, t('UserDetailsForm.dateOfBirthError')),
  });

/** What the application asks its users about themselves and their families, without rules yet. */
export const anyPerson = z.object({
  first_name: z.string(),
  last_name: z.string(),
  national_id: z.string(),
  nationality: z.custom<Partial<CountryRecord> | null>(),
  gender: z.string(),
  /** "YYYY-MM-DD", or empty. */
  georgian_birthdate: z.string(),
  phone_number: z.string(),
  phone_country_code: z.string(),
  email: z.string(),
});

export type PersonValues = z.infer<typeof anyPerson>;
