import type { ParseKeys } from 'i18next';
import { isUserAProfessional } from '@/core/permissions';
import { IS_RTL } from '@/core/theme/scale';
import type translation from '@/localization/texts/translation.en.json';
import { UnitStatus, UnitStatusNames } from './unitStatus';

/** What a list can be filtered by. `name` is the last part of its text's key. */
export type FilterStatusOption = { id: number; name: string; key: string };

export type SortOption = {
  id: number;
  key: string;
  sortBy: string;
  sortDirection: 'asc' | 'desc';
  translationName: ParseKeys;
};

export type FilterOption = {
  id: number;
  /** The parameter that carries the id. */
  filterType: string;
  key: string;
  /** A key, or a name that is shown as it stands. */
  translationName: string;
  /** A lease status, and so part of the list that is asked for without a choice. */
  isType?: true;
};

/** Rows of which any number can be ticked. No id occurs twice in a catalogue. */
export type FilterOptionGroup = { title: ParseKeys; data: readonly FilterOption[] };

export const FilterListKind = {
  REQUESTS_TAB: 0,
  COMPLAINTS_TAB: 1,
  VISITOR_TAB: 2,
  CONTACT_TRANSACTIONS: 3,
  MY_DUES: 4,
  BOOKINGS: 5,
  BOOKINGS_HISTORY: 6,
  MARKET_BOOKINGS_LIST: 7,
  MOVE_OUT_FILTER: 8,
  MARKET_EXPLORE: 9,
} as const;

type CommonName = keyof typeof translation.common;

const status = (id: number, name: CommonName, key: string = name): FilterStatusOption => ({ id, name, key });

/** Requests and complaints. */
export const RequestTapFilter = [
  status(1, 'New', 'Recent'),
  status(2, 'Assigned'),
  status(3, 'Completed', 'Resolved'),
  status(4, 'Canceled', 'Cancel'),
  status(5, 'Started'),
  status(6, 'Accepted'),
  status(7, 'QuoteRaised'),
  status(8, 'QuoteAccepted'),
  status(9, 'QuoteRejected'),
  status(10, 'Reject'),
];

const closedRequests = [3, 4, 10];

const awaitingVisitor = 12;

export const VisitorFilter = [
  status(11, 'New', 'Recent'),
  status(awaitingVisitor, 'awaitingApproval', 'AwaitingApproval'),
  status(16, 'checkedIn', 'Checkedin'),
];

const paid = status(1, 'paid');
const outstanding = status(2, 'outstanding');
const overdue = status(3, 'overdue');

export const AllTransactionsFilter = [paid, overdue, outstanding];
export const MoveOutTransactionsFilter = [overdue, outstanding, paid];

export const BookingsFilter = [status(19, 'awaitingApproval', 'AwaitingApproval'), status(20, 'booked')];

export const BookingsHistoryFilter = [
  status(20, 'booked'),
  status(21, 'Reject'),
  status(22, 'Canceled', 'Cancel'),
];

export const MarketBookingsFilter = [
  status(20, 'approved', 'booked'),
  status(21, 'underReview', 'Reject'),
  status(22, 'Canceled', 'Cancel'),
];

/** The statuses that a kind of list can be filtered by; nothing for kinds without a status filter. */
export function getFilterData(kind: unknown, role?: string, onlyActive = false) {
  switch (String(kind)) {
    case String(FilterListKind.REQUESTS_TAB):
    case String(FilterListKind.COMPLAINTS_TAB):
      return onlyActive
        ? RequestTapFilter.filter(({ id }) => !closedRequests.includes(id))
        : RequestTapFilter;
    case String(FilterListKind.VISITOR_TAB):
      return isUserAProfessional(role)
        ? VisitorFilter.filter(({ id }) => id !== awaitingVisitor)
        : VisitorFilter;
    default:
      return plainCatalogues[String(kind)];
  }
}

const plainCatalogues: Record<string, FilterStatusOption[] | undefined> = {
  [FilterListKind.CONTACT_TRANSACTIONS]: AllTransactionsFilter,
  [FilterListKind.MY_DUES]: AllTransactionsFilter,
  [FilterListKind.MOVE_OUT_FILTER]: MoveOutTransactionsFilter,
  [FilterListKind.BOOKINGS]: BookingsFilter,
  [FilterListKind.BOOKINGS_HISTORY]: BookingsHistoryFilter,
  [FilterListKind.MARKET_BOOKINGS_LIST]: MarketBookingsFilter,
};

export const PropertiesTypes = {
  BUILDINGS: 'buildings',
  COMMUNITIES: 'communities',
  UNITS: 'units',
} as const;

/** Megabytes of one document of a community, building or unit. */
export const maxDocumentSize = 25;

const sort = (
  id: number,
  key: string,
  sortBy: string,
  sortDirection: SortOption['sortDirection'],
  translationName: ParseKeys,
): SortOption => ({ id, key, sortBy, sortDirection, translationName });

export const PropertiesDefaultSortObj = sort(4, 'dateDesc', 'created_at', 'desc', 'creationDateNew2Old');

export const propertiesSharedSortOptions = [
  sort(1, 'nameAsc', 'name', 'asc', 'nameA2Z'),
  sort(2, 'nameDesc', 'name', 'desc', 'nameZ2A'),
  sort(3, 'dateAsc', 'created_at', 'asc', 'creationDateOld2New'),
  PropertiesDefaultSortObj,
];

export const LeasesDefaultSortObj = sort(3, 'dateDesc', 'created_at', 'desc', 'creationDateNew2Old');

export const LeaseSharedSortOptions = [
  sort(1, 'nameAsc', 'contract_number', 'asc', 'leaseNumberA2Z'),
  sort(2, 'nameDesc', 'contract_number', 'desc', 'leaseNumberZ2A'),
  LeasesDefaultSortObj,
  sort(4, 'dateAsc', 'created_at', 'asc', 'creationDateOld2New'),
];

export const LeasesArchiveDefaultSortObj = sort(3, 'lastModified', 'updated_at', 'desc', 'lastModified');

export const LeaseArchiveSharedSortOptions = [
  sort(1, 'nameAsc', 'contract_number', 'asc', 'nameA2Z'),
  sort(2, 'nameDesc', 'contract_number', 'desc', 'nameZ2A'),
  LeasesArchiveDefaultSortObj,
];

const unitStatus = (id: UnitStatusNames, key: string): FilterOption => ({
  id,
  filterType: 'unit_status',
  key,
  translationName: UnitStatus[id][IS_RTL ? 'name_ar' : 'name_en'].trim(),
});

const option =
  (filterType: string, isType?: true) =>
  (id: number, key: string, translationName: ParseKeys): FilterOption => ({
    id,
    filterType,
    key,
    translationName,
    ...(isType && { isType }),
  });

const unitType = option('unit_type');
const leaseStatus = option('status', true);
const archivedStatus = option('status');
const daysRemaining = option('days_remaining');

export const unitsFilterOptions: FilterOptionGroup[] = [
  {
    title: 'unitDetails.unitType',
    data: [
      unitType(2, 'residentialUnit', 'properties.add_unit.residentialUnit'),
      unitType(3, 'commercialUnit', 'properties.add_unit.commercialUnit'),
    ],
  },
  {
    title: 'unitStatus',
    data: [
      unitStatus(UnitStatusNames.VACANT, 'vacant'),
      unitStatus(UnitStatusNames.LEASED, 'leased'),
      unitStatus(UnitStatusNames.SOLD, 'sold'),
      unitStatus(UnitStatusNames.SOLD_LEASED, 'soldAndLeased'),
    ],
  },
];

export const LeasesFilter: FilterOptionGroup[] = [
  {
    title: 'common.filter',
    data: [
      leaseStatus(30, 'new', 'leasing.new'),
      leaseStatus(31, 'active', 'leasing.active'),
      daysRemaining(1, '30_days_or_less', 'leasing.30_less'),
      daysRemaining(2, '31_to_60_days', 'leasing.31_60'),
      daysRemaining(3, '61_to_90_days', 'leasing.61_90'),
      daysRemaining(4, '91_days_or_more', 'leasing.91_more'),
    ],
  },
];

export const LeasesArchiveFilter: FilterOptionGroup[] = [
  {
    title: 'status',
    data: [
      archivedStatus(33, 'terminated', 'leasing.terminated'),
      archivedStatus(32, 'expired', 'leasing.expired'),
    ],
  },
];
