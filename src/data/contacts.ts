import { formatWallClock } from '@/core/dates';
import type { FromServer } from '@/core/records';
import { i18n } from '@/localization/i18n';

export enum ActiveType {
  DE_ACTIVE = 0,
  ACTIVE = 1,
}

/** The platform writes a flag as a number, a text or a truth value, as it happens. */
export type Flag = number | string | boolean | null;

export const isSet = (flag?: Flag) => Number(flag) === ActiveType.ACTIVE;

/** A person in the lists of contacts. */
export type ContactSummary = FromServer<{
  id: number;
  name: string;
  image: string;
  active: Flag;
  phone_number: string;
  job_title: string;
  /** One of `UserRoles`. */
  role: string;
  units: { name: string }[];
  is_family_member: Flag;
  /** An id of `familyRelationsList`. */
  relation: number | string;
  accepted_invite: Flag;
}>;

export const familyRelationsList = [
  { id: 1, name: 'Mother', localization: 'newProfile.myFamily.relationships.mother' },
  { id: 2, name: 'Father', localization: 'newProfile.myFamily.relationships.father' },
  { id: 3, name: 'Wife', localization: 'newProfile.myFamily.relationships.wife' },
  { id: 4, name: 'Son', localization: 'newProfile.myFamily.relationships.son' },
  { id: 5, name: 'Daughter', localization: 'newProfile.myFamily.relationships.daughter' },
] as const;

export const familyRelation = (relation?: number | string | null) =>
  familyRelationsList.find(({ id }) => id === Number(relation));

export type PersonName = FromServer<{ name: string; first_name: string; last_name: string }>;

export const fullNameOf = ({ name, first_name, last_name }: PersonName) =>
  name || [first_name, last_name].filter(Boolean).join(' ');

/** What one person is. A role that the texts don't know stays as it came, or gives way to `otherwise`. */
export const roleName = (role?: string | null, otherwise = role) =>
  role && i18n.t(`contacts.roles.${role as 'Owners'}`, { context: 'person', defaultValue: otherwise ?? '' });

/** A word that the texts don't know stays as it came. */
export const genderName = (gender?: string | null) =>
  gender && i18n.t(`common.${gender as 'male' | 'female'}`, { defaultValue: gender });

/** The platform's "1990-05-20" as "20/05/1990". What is written otherwise stays as it came. */
export const birthDay = (date?: string | null) => formatWallClock(date, 'DD/MM/YYYY') || date;
