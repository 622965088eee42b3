import { rounded } from '@/core/format';
import type { MarketEntry, UnitPart } from '@/properties/data/unitDetails';
import { UnitStatusNames } from '../../src/data/unitStatus';
import { headOf, isResident, type Person } from '../accounts/records';
import type { Position } from '../common/positions';
import { Table } from '../common/table';
import type { Text } from '../common/words';
import type { Company } from '../company';
import type { FileIds } from '../files/records';
import { holdsUnits } from '../leasing/records';
import { commercial, netArea } from './catalogue';

export type Community = {
  id: number;
  name: Text;
  city: number;
  district: number;
  description: Text;
  map: Position | null;
  images: FileIds;
  documents: FileIds;
  amenities: readonly number[];
};

export type Building = {
  id: number;
  name: Text;
  community: number;
  no_floors: number;
  year_build: number | null;
  map: Position | null;
  images: FileIds;
  documents: FileIds;
};

export type Listing = {
  type: 'rent' | 'sale';
  description?: Text;
  /** Those that the marketplace shows; without a choice, all. */
  amenities?: readonly number[];
};

/** Its tenant and its status follow from the leases. Units share what is nested: replace it, never change it. */
export type Unit = {
  id: number;
  name: Text;
  category: number;
  type: number;
  community: number;
  building: number | null;
  owner?: number;
  year_build: string | number | null;
  map: Position | null;
  specifications: Partial<Record<number, string | number>>;
  amenities: readonly number[];
  areas: readonly UnitPart[];
  rooms: readonly UnitPart[];
  photos: FileIds;
  plans: FileIds;
  documents: FileIds;
  /** Its prices, as the form has sent them. */
  rent?: MarketEntry;
  sale?: MarketEntry;
  /** While it is on the marketplace. */
  listing?: Listing;
};

export const propertyRecords = () => ({
  communities: new Table<Community>(),
  buildings: new Table<Building>(),
  units: new Table<Unit>(),
});

/** The properties that somebody or something is assigned to. */
export type Scope = Record<'communities' | 'buildings', 'all' | readonly number[]>;

export const isInScope = (scope: Scope | undefined, kind: keyof Scope, id: number) =>
  scope !== undefined && (scope[kind] === 'all' || scope[kind].includes(id));

export const isCommercial = ({ category }: Unit) => category === commercial.id;

/** In square metres. */
export const areaOf = ({ specifications }: Unit) => Number(specifications[netArea.id]) || 0;

/** In whole riyals, as the form has shown it. */
export const withTax = (price: number, percent: number) => rounded(price * (1 + percent / 100));

export function unitStatusOf({ owner }: Unit, isLet: boolean) {
  const { SOLD, SOLD_LEASED, LEASED, VACANT } = UnitStatusNames;
  if (owner) return isLet ? SOLD_LEASED : SOLD;
  return isLet ? LEASED : VACANT;
}

/** What a person, or the head of their family, owns or rents. */
export function unitsOf({ units, leases }: Company, person: Person) {
  const head = headOf(person);
  const rented = leases
    .filter(lease => lease.tenant === head && holdsUnits(lease))
    .flatMap(({ units }) => units);
  return units.filter(({ id, owner }) => owner === head || rented.includes(id));
}

/** The ids of all who own or rent one of those units, found in one pass. */
export function holdersOf({ units, leases }: Company, isThere: (unit: Unit) => boolean) {
  const there = units.filter(isThere);
  const ids = new Set(there.map(({ id }) => id));
  const held = leases.filter(lease => holdsUnits(lease) && lease.units.some(id => ids.has(id)));
  return new Set([...there.map(({ owner }) => owner), ...held.map(({ tenant }) => tenant)]);
}

/** Residents know only their own units, and the places where those are. */
export const unitsSeenBy = (company: Company, person: Person) =>
  isResident(person) ? unitsOf(company, person) : company.units.all();

export function isPlaceSeenBy(company: Company, person: Person, kind: 'community' | 'building') {
  const own = isResident(person) ? unitsOf(company, person).map(unit => unit[kind]) : undefined;
  return ({ id }: Community | Building) => own?.includes(id) ?? true;
}
