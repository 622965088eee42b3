import { headOf, isResident, type Person } from '../accounts/records';
import type { Moment } from '../common/days';
import { may } from '../common/rights';
import { Table } from '../common/table';
import type { Text } from '../common/words';
import type { Company } from '../company';
import type { Message } from '../notifications/records';
import { holdersOf } from '../properties/records';

/** `icon` names one of the application's outlines. */
export type OfferCategory = { id: number; name: Text; isActive: boolean; icon?: string };

export const audiences = ['Admins', 'Owners', 'Tenants', 'serviceProfessionals'] as const;

export type Offer = {
  id: number;
  title: Text;
  description: Text;
  provider_name: Text;
  /** Ids of files. */
  provider_logo: number;
  image: number;
  /** It may have been deleted since. */
  category: number;
  date_from: Moment;
  date_to: Moment;
  /** Without it the offer is for everybody. "Admins" are all staff. */
  role?: (typeof audiences)[number];
  /** Of owners or tenants, only those who have a unit there. */
  places?: { kind: 'community' | 'building'; ids: readonly number[] };
  /** An outside provider has published it, and alone can change it. */
  isOfProvider?: boolean;
  /** What is shown to whoever redeems it. */
  promo?: { type: 'online'; code: string; website: string } | { type: 'qrcode' };
};

type Redemption = { id: number; offer: number; person: number };

export const offerRecords = () => ({
  offerCategories: new Table<OfferCategory>(),
  offers: new Table<Offer>(),
  redemptions: new Table<Redemption>(),
});

const audienceOf = (person: Person) =>
  isResident(person) || person.role === 'serviceProfessionals' ? person.role : 'Admins';

/** Whether somebody is among those that the offer is meant for, while it runs. */
export function isOpenTo(company: Company, { date_from, date_to, role, places }: Offer) {
  const isRunning = date_from <= Date.now() && Date.now() <= date_to;
  const holders = places && holdersOf(company, unit => places.ids.includes(unit[places.kind] ?? 0));
  return (person: Person) =>
    isRunning && (!role || role === audienceOf(person)) && (holders?.has(headOf(person)) ?? true);
}

export const isPublisher = (person: Person) => !isResident(person) && may(person, 'CREATE', 'offers');

export const redemptionOf = ({ redemptions }: Company, { id }: Offer, by: Person) =>
  redemptions.find(({ offer, person }) => offer === id && person === by.id);

export const newOfferMessage = ({ offers }: Company, offer: Offer): Message => ({
  notify_type: 'OFFER',
  title: ['عرض جديد', 'New offer'],
  text: offer.title,
  about: [offers, offer.id],
});

export const redeemedMessage = ({ offers }: Company, offer: Offer): Message => ({
  notify_type: 'OFFER_REQUEST',
  title: ['تم استبدال عرض', 'An offer was redeemed'],
  text: offer.title,
  about: [offers, offer.id],
  data: { offer_id: offer.id },
});
