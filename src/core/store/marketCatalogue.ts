/*
 * Keeps the marketplace catalogue: pages of units, the unit that is open, the most viewed ones,
 * filters, complexes and advertisements. Requests raise `loader` and their answers lower it, with
 * the content unwrapped by `dataOf`. A favourite mark is written into both the held rows and the
 * open unit, so that the two agree without a new request. Signing out drops these two but keeps
 * `mostViewed` and `filters`, which are held apart.
 */
import type { FromServer } from '@/core/records';
import { type LegacyAction, tableReducer } from './reducer';

type Row = { id: number };
type Page = FromServer<{ list: Row[]; paginator: { current_page: number } }>;
type Details = { id?: number; market?: object | null };
type FavouriteMark = { id: number; is_fav: boolean };

/**
 * `loader` starts as true, so a screen shows loading even before its first request has begun.
 */
const answer = { code: 0, message: '', data: {} as Page, details: {} as Details, loader: true };

const initial = {
  ...answer,
  mostViewed: [] as object,
  filters: {} as object,
  /** The request for the unit that was opened last. No other answer is taken. */
  awaited: '',
};

const dataOf = <Data>({ payload }: LegacyAction) => (payload as { data?: Data | null } | null)?.data;
/**
 * If units are opened by requests 'a' and then 'b', `awaited` holds 'b', and a late answer to 'a'
 * changes nothing, not even `loader`.
 */
const requestOf = ({ meta }: LegacyAction) => (meta as { requestId: string }).requestId;

const begin = () => ({ loader: true });
const end = () => ({ loader: false });
/** Rows and details say what the member has marked. */
const forgetMarks = () => ({ data: {}, details: {} });

function addPage(action: LegacyAction, { data }: typeof initial) {
  const page = dataOf<Page>(action) ?? {};
  // A first page starts the list over, and so does a missing page number, since NaN is not above
  // 1.
  const before = Number(page.paginator?.current_page) > 1 ? data.list : undefined;
  // A unit that has moved to a later page meanwhile comes twice.
  const rows = new Map([...(before ?? []), ...(page.list ?? [])].filter(Boolean).map(row => [row.id, row]));
  // Held rows 1, 2 and a page with 2, 3 give 1, 2, 3: the map keeps the old place of 2 but takes
  // its newer row. The paginator is that of the new page.
  return { loader: false, data: { ...page, list: [...rows.values()] } };
}

export const markFavourite = (payload: FavouriteMark) => ({ type: 'property/markFavourite', payload });

export const propertySlice = tableReducer(initial, {
  'property/fetchListProperties/pending': begin,
  'property/fetchListProperties/fulfilled': addPage,
  'property/fetchListProperties/rejected': end,
  'property/fetchPropertyDetailsAction/pending': action => ({ loader: true, awaited: requestOf(action) }),
  'property/fetchPropertyDetailsAction/fulfilled': (action, { awaited }) =>
    requestOf(action) === awaited ? { loader: false, details: dataOf(action) ?? {} } : {},
  'property/fetchPropertyDetailsAction/rejected': end,
  'property/fetchMostViewedAction/pending': begin,
  'property/fetchMostViewedAction/fulfilled': action => ({ loader: false, mostViewed: dataOf(action) ?? [] }),
  'property/fetchMostViewedAction/rejected': end,
  'property/fetchPropertyFilters/pending': begin,
  'property/fetchPropertyFilters/fulfilled': action => ({ loader: false, filters: dataOf(action) ?? {} }),
  'property/fetchPropertyFilters/rejected': end,
  'property/markFavourite': ({ payload }, { data, details }) => {
    const { id, is_fav } = payload as FavouriteMark;
    // Compared as text, so that 7 and '7' are the same unit.
    const isIt = (unit: Details) => String(unit.id) === String(id);
    // A row carries the mark itself, while the details carry it inside `market`, which is created
    // if it was null or missing.
    return {
      data: { ...data, list: data.list?.map(row => (isIt(row) ? { ...row, is_fav } : row)) },
      details: isIt(details) ? { ...details, market: { ...details.market, is_fav } } : details,
    };
  },
  'logoutAction/fulfilled': forgetMarks,
  'auth/clearUserData': forgetMarks,
});

export const exploreSlice = tableReducer(answer, {
  'explore/fetchListComplexesAction/pending': begin,
  'explore/fetchListComplexesAction/fulfilled': action => ({ loader: false, data: dataOf(action) ?? {} }),
});

export const favouriteSlice = tableReducer(answer, {});

export const advertisementSlice = tableReducer(
  { code: 0, description: '', data: [] as unknown[], loader: true },
  {
    'property/fetchListAdvertisementAction/pending': begin,
    'property/fetchListAdvertisementAction/fulfilled': action => ({
      loader: false,
      data: dataOf<unknown[]>(action) ?? [],
    }),
  },
);
