import { isAxiosError } from 'axios';
import type { TFunction } from 'i18next';
import { z } from 'zod';
import { nationalIdReg } from '@/accounts/data/userDetails';
import { useChange } from '@/core/change';
import { orMaybeSaved } from '@/core/lostSaves';
import { requiredText } from '@/core/rules';
import { i18n } from '@/localization/i18n';
import { sendForAnyStatus } from './anyStatus';
import type { CarData } from './cars';
import { visitorSettingsKey } from './settings';
import { VisitorQueryKeys } from './visitorRequests';

export const ID_LENGTH = 10;

const visitorRules = (t: TFunction, id_number: z.ZodString) => ({
  first_name: requiredText(t('dashboard.ownerOnboarding.firstError')),
  last_name: requiredText(t('dashboard.ownerOnboarding.lastError')),
  id_number,
  phone_number: z.string().min(1, t('dashboard.ownerOnboarding.enterPhone')),
  phone_country_code: z.object({ id: z.string() }),
});

const requiredId = (t: TFunction) =>
  z
    .string()
    .min(1, t('dashboard.ownerOnboarding.enterNationalId'))
    .length(ID_LENGTH, t('UserDetailsForm.nationalIdLength'));

const optionalId = (t: TFunction) => z.string().max(ID_LENGTH, t('UserDetailsForm.nationalIdLength'));

/** Only the further visitors' IDs have a rule on their first digit. */
export const OtherVisitorSchema = (t: TFunction, isIdOptional: boolean) =>
  z.object(
    visitorRules(
      t,
      isIdOptional
        ? optionalId(t)
        : requiredId(t).regex(nationalIdReg, t('UserDetailsForm.nationalIdValidation')),
    ),
  );

export type VisitorValues = z.infer<ReturnType<typeof OtherVisitorSchema>>;

/** The id is the entry's place in the list, as text. */
export type OtherVisitorEntry = VisitorValues & { id: string };

export const emptyVisitor: VisitorValues = {
  first_name: '',
  last_name: '',
  id_number: '',
  phone_number: '',
  phone_country_code: { id: 'SA' },
};

export const VisitorRequestSchema = (t: TFunction, isIdOptional: boolean, needsCar: boolean) =>
  z.object({
    rf_unit_id: z.number(t('newRequest.errorUnit')),
    ...visitorRules(t, isIdOptional ? optionalId(t) : requiredId(t)),
    /** "YYYY-MM-DD, HH:mm" */
    visit_date: z.string().min(1, t('leaseDetails.SelectDate')),
    car: z.custom<CarData | null>().refine(car => car || !needsCar, t('addCarDetails')),
    other_visitors: z.custom<OtherVisitorEntry[]>(),
  });

export type VisitorRequestValues = z.infer<ReturnType<typeof VisitorRequestSchema>>;

export function visitorRequestBody({ car, visit_date, phone_country_code, ...values }: VisitorRequestValues) {
  const [day, time] = visit_date.split(', ');
  return {
    ...values,
    phone_country_code: phone_country_code.id,
    // The further visitors are not counted here.
    number_of_visitors: 1,
    visit_date: day,
    visit_time: time,
    // The platform wants a reason, for which the form has no field.
    visit_reason: 'reason',
    terms_agreed: true,
    ...(car && {
      car_type: car.carTypeName,
      car_color: car.carColor,
      car_color_code: car.carColor,
      car_number_letters: car.car_number_letters,
      car_number_numbers: car.car_number_plate,
    }),
  };
}

export type VisitorAccessRequestBody = ReturnType<typeof visitorRequestBody>;

/** What the platform says of a request beyond the daily limit; nothing for any other failure. */
export const limitTextOf = (failure: unknown) =>
  isAxiosError<{ error?: string | null } | null>(failure) && failure.response?.status === 400
    ? (failure.response.data?.error ?? '')
    : undefined;

/** The daily limit is for the screen to tell. */
export const useAddNewVisitorAccess = () =>
  useChange({
    send: ({ body }: { body: VisitorAccessRequestBody }) =>
      sendForAnyStatus('post', 'rf/users/visitor-access', body),
    refreshes: [[VisitorQueryKeys.list]],
    // An ID or a car may be required since a moment ago.
    contested: [visitorSettingsKey],
    success: i18n.t('addedSuccess'),
    tell: failure => limitTextOf(failure) === undefined && orMaybeSaved()(failure),
  });
