/*
 * Makes the tables behind the marketplace and works out, from units, leases and reservations, what
 * is on offer and how far a community is sold. An offer is never stored: offersOf builds the list
 * afresh at each call, so a new owner, lease or reservation shows at the next one. saleStatusOf
 * then sums up offers that its caller has already narrowed to one community.
 */
import { rounded } from '@/core/format';
import type { Moment } from '../../common/days';
import { Table } from '../../common/table';
import type { Text } from '../../common/words';
import type { Company } from '../../company';
import type { FileIds } from '../../files/records';
import { leasesByUnit } from '../../leasing/records';
import { areaOf, type Listing, type Unit } from '../../properties/records';

export const marketCatalogueRecords = () => ({
  favourites: new Table<{ id: number; member: number; unit: number }>(),
  interests: new Table<{ id: number; member: number; community: number }>(),
  /** Deposits that were transferred. Each reserves its unit. */
  reservations: new Table<{
    id: number;
    member: number;
    unit: number;
    receipts: FileIds;
    created_at: Moment;
  }>(),
  /** Where deposits go. All four are empty until the company saves them. */
  bankAccount: { beneficiary_name: '', bank_name: '', account_number: '', iban: '' },
});

/**
 * Sold and rented share the value 2, so the value alone doesn't tell them apart. It takes the kind
 * of the listing as well.
 */
export const offerStatuses = {
  available: { value: 1, name: ['متاحة', 'Available'] },
  sold: { value: 2, name: ['مباعة', 'Sold'] },
  rented: { value: 2, name: ['مؤجرة', 'Rented'] },
  reserved: { value: 3, name: ['محجوزة', 'Reserved'] },
} as const;

/** A listed unit, with what follows from the other records. Amounts are in riyals. */
export type Offer = {
  id: number;
  unit: Unit;
  listing: Listing;
  status: keyof typeof offerStatuses;
  price: number;
  deposit: number | null;
};

/** All that is on the marketplace now. */
export function offersOf(company: Company): Offer[] {
  const leased = leasesByUnit(company);
  const reserved = new Set(company.reservations.all().map(({ unit }) => unit));

  // Being taken comes before being reserved: a reserved unit that has an owner by now counts as
  // sold. An owner doesn't end an offer to rent, nor a lease an offer to sell.
  function statusOf({ id, owner }: Unit, { type }: Listing) {
    if (type === 'sale' && owner) return 'sold';
    if (type === 'rent' && leased.has(id)) return 'rented';
    return reserved.has(id) ? 'reserved' : 'available';
  }

  return company.units.all().flatMap(unit => {
    const { id, listing } = unit;
    if (!listing) return [];
    const { price, amount_type, deposit } = unit[listing.type] ?? {};
    // A price by the square metre is multiplied by the area: 50 for a unit of 120 square metres
    // gives 6000. A missing deposit stays null, which keeps it apart from a deposit of 0.
    return {
      id,
      unit,
      listing,
      status: statusOf(unit, listing),
      price: rounded(Number(price) * (amount_type === 'sqm' ? areaOf(unit) : 1), 2),
      deposit: deposit == null ? null : Number(deposit),
    };
  });
}

export const isAvailable = ({ status }: Offer) => status === 'available';
export const isForSale = ({ listing }: Offer) => listing.type === 'sale';
export const isTaken = ({ status }: Offer) => status === 'sold' || status === 'rented';

export const saleStatuses = {
  comingSoon: { id: 1, name: ['قريبًا', 'Coming Soon'] },
  available: { id: 2, name: ['متاح', 'Available'] },
  sold: { id: 3, name: ['مباع بالكامل', 'Fully Sold'] },
  rented: { id: 4, name: ['مؤجر بالكامل', 'Fully Rented'] },
  forSale: { id: 5, name: ['متاح للبيع', 'Available for Sale'] },
  forRent: { id: 6, name: ['متاح للإيجار', 'Available for Rent'] },
} satisfies Record<string, { id: number; name: Text }>;

/**
 * More than half, so a tie isn't enough: 3 of 5 gives 6 > 5, but 2 of 4 gives 4 > 4, which is
 * false.
 */
export const isMostlyForSale = (offers: Offer[]) => offers.filter(isForSale).length * 2 > offers.length;

/** Of a community with these offers. */
export function saleStatusOf(offers: Offer[]) {
  // This has to come first. `every` is true of an empty list, so a community without offers would
  // otherwise count as fully rented.
  if (offers.length === 0) return saleStatuses.comingSoon;
  // Asked before the kinds are, or a community whose units are all sold would still be shown as
  // for sale.
  if (offers.every(isTaken)) return isMostlyForSale(offers) ? saleStatuses.sold : saleStatuses.rented;
  if (offers.every(isForSale)) return saleStatuses.forSale;
  return offers.some(isForSale) ? saleStatuses.available : saleStatuses.forRent;
}
