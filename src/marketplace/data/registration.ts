import type { ParseKeys } from 'i18next';

type Key = ParseKeys<'market'>;

/** The sheet and the screen ask for the same details, each by rules of its own. */
export type RegistrationKind = {
  namePattern: RegExp;
  invalid: Record<'firstName' | 'lastName', Key>;
  /** The first is chosen at the start. */
  interests: [Key, ...Key[]];
  gender?: 'male';
  consentEnding?: Key;
};

export const inSheet: RegistrationKind = {
  namePattern: /^(?! +$)[A-Za-z0-9\u0600-\u06FF ]{1,20}$/,
  invalid: { firstName: 'invalidFirstName', lastName: 'invalidLastName' },
  interests: ['buy', 'rent'],
  consentEnding: 'signUpText4',
};

export const onScreen: RegistrationKind = {
  namePattern: /^[A-Za-z\u0600-\u06FF]+$/,
  invalid: { firstName: 'invalidName', lastName: 'invalidName' },
  interests: ['buying', 'renting', 'investing'],
  gender: 'male',
};

export const emailPattern = /^[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,4}$/i;
