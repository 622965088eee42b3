/*
 * Holds reducers built from tables that map an action type to a handler, which returns just the
 * fields it changes. The loading lists follow one path: a request raises the flag and leaves the
 * old rows in place, a success replaces them, a failure empties them. `listReducer` adds its
 * `SET_AUTHED` handler after the given table, so an entry of that name in a table would be
 * overridden; a falsy payload brings the initial state back, a truthy one changes nothing.
 */
import { type Changes, type LegacyAction, tableReducer } from './reducer';

// The older feature lists that live in the store instead of the query cache.

/** What these lists hold was read for one sign-in, and goes with it. */
const listReducer = <State extends object>(initial: State, changes: Changes<State>) =>
  tableReducer(initial, { ...changes, SET_AUTHED: ({ payload }) => (payload ? {} : initial) });

/**
 * This and the two helpers below only tell the compiler what to expect; nothing is checked at run
 * time, so a payload of another shape lands in the state as it is.
 */
const payload = ({ payload }: LegacyAction) => payload;
const list = ({ payload }: LegacyAction) => payload as unknown[];
const record = ({ payload }: LegacyAction) => payload as object;

type PageRecord = { data?: unknown[] };

/**
 * Held rows [1, 2] and a page with [3] give [1, 2, 3]. The other fields stay those of the held
 * page, a missing `data` on either side counts as empty, and rows that come twice are kept twice.
 */
const appended = (held: PageRecord, { payload }: LegacyAction) => ({
  ...held,
  data: [...(held.data ?? []), ...((payload as PageRecord | undefined)?.data ?? [])],
});

export const offersReducer = listReducer(
  {
    allOffers: [] as unknown[],
    allOffersLoading: false,
    allPffersData: {} as object,
    offersCategories: [] as unknown[],
    createOfferSuccess: false,
    createdOffer: {} as object,
    createOfferLoading: false,
  },
  {
    GET_OFFERS_REQUEST: () => ({ allOffersLoading: true }),
    // `allData` travels beside the payload on the action itself, not inside it.
    GET_OFFERS_SUCCESS: action => ({
      allOffers: list(action),
      allPffersData: action.allData as object,
      allOffersLoading: false,
    }),
    // Only the rows are emptied; `allPffersData` keeps what the last success brought.
    GET_OFFERS_FAIL: () => ({ allOffers: [], allOffersLoading: false }),
    GET_OFFERS_CATEGORIES: action => ({ offersCategories: list(action) }),
    // Lowers the flag of an earlier creation, so that its next rise belongs to this one.
    CREATE_OFFER_REQUEST: () => ({ createOfferLoading: true, createOfferSuccess: false }),
    CREATE_OFFER_SUCCESS: action => ({
      createdOffer: record(action),
      createOfferLoading: false,
      createOfferSuccess: true,
    }),
    // The flag says that the creation has ended, not how.
    CREATE_OFFER_FAIL: () => ({ createdOffer: {}, createOfferLoading: false, createOfferSuccess: true }),
    // Lowers the flag once it has been seen, and leaves `createdOffer` in place.
    CREATE_OFFER_CHANGE_SUCCESS: () => ({ createOfferSuccess: false }),
  },
);

export type SelectedServiceProvider = {
  selectedCompanyID?: number;
  image?: string;
  selectedServiceID?: number;
  price?: number | string;
  providerName?: string;
};

export const setSelectedServiceProviderData = (payload: SelectedServiceProvider) => ({
  type: 'SET_SELECTED_SERVICE_PROVIDER_DATA',
  payload,
});

/**
 * A new choice replaces the old one whole: a field it leaves out is gone, not carried over.
 */
export const serviceProvider = listReducer(
  { selectedServiceProviderData: {} as SelectedServiceProvider },
  { SET_SELECTED_SERVICE_PROVIDER_DATA: action => ({ selectedServiceProviderData: record(action) }) },
);

export const globalReducer = listReducer(
  { showNotFoundScreen: false, noDataFoundScreenList: [] as unknown[] },
  {
    SWITCH_NOT_FOUND_SCREEN: action => ({ showNotFoundScreen: action.payload as boolean }),
    // Builds a new array instead of pushing into the held one, so that a comparison by reference
    // notices the change. Entries are not checked for duplicates.
    ADD_TO_NOT_FOUND_LIST: (action, state) => ({
      noDataFoundScreenList: [...state.noDataFoundScreenList, action.payload],
    }),
  },
);

export const propertiesReducer = listReducer(
  { currentUnitData: {} as object },
  { SAVE_CURRENT_UNIT_DATA: action => ({ currentUnitData: record(action) }) },
);

export const issuesReducer = listReducer(
  { allIssues: [] as unknown[], allIssuesLoading: false },
  {
    GET_ISSUES_REQUEST: () => ({ allIssuesLoading: true }),
    GET_ISSUES_SUCCESS: action => ({ allIssues: list(action), allIssuesLoading: false }),
    GET_ISSUES_FAIL: () => ({ allIssues: [], allIssuesLoading: false }),
  },
);

export const suggestionsReducer = listReducer(
  {
    allSuggestions: [] as unknown[],
    suggestionsMeta: {} as { last_page?: number },
    allSuggestionsLoading: false,
  },
  {
    GET_SUGGESTIONS_REQUEST: () => ({ allSuggestionsLoading: true }),
    // `meta` is read from the action, beside the payload. A later failure empties the rows but
    // keeps this `suggestionsMeta`.
    GET_SUGGESTIONS_SUCCESS: action => ({
      allSuggestions: list(action),
      suggestionsMeta: action.meta as object,
      allSuggestionsLoading: false,
    }),
    GET_SUGGESTIONS_FAIL: () => ({ allSuggestions: [], allSuggestionsLoading: false }),
  },
);

export const subCategoryComplaintsReducer = listReducer(
  { subCategories: [] as unknown[], subCategoriesLoading: false },
  {
    SUBCATEGORY_COMPLAINTS_REQUEST: () => ({ subCategoriesLoading: true }),
    SUBCATEGORY_COMPLAINTS_SUCCESS: action => ({ subCategories: list(action), subCategoriesLoading: false }),
    SUBCATEGORY_COMPLAINTS_FAIL: () => ({ subCategories: [], subCategoriesLoading: false }),
  },
);

/**
 * The payload is stored unchanged, so dispatching undefined empties the files again.
 */
export const onBoarding = listReducer(
  { contractFiles: undefined as unknown },
  { SET_CONTRACT_FILES: action => ({ contractFiles: payload(action) }) },
);

export const bookingsReducer = listReducer(
  {
    facilitiesCategoriesData: {} as object,
    facilitiesData: {} as PageRecord,
    bookingsData: {} as PageRecord,
  },
  {
    GET_FACILITIES_CATGS: action => ({ facilitiesCategoriesData: record(action) }),
    GET_FACILITIES: action => ({ facilitiesData: record(action) }),
    GET_BOOKINGS: action => ({ bookingsData: record(action) }),
    // `GET_BOOKINGS` starts the list over, while this one adds to it and therefore needs the held
    // state. It also works before any first page, as the initial record has no `data` and counts
    // as empty.
    GET_BOOKINGS_NEXT_PAGE: (action, state) => ({ bookingsData: appended(state.bookingsData, action) }),
    GET_FACILITIES_NEXT_PAGE: (action, state) => ({ facilitiesData: appended(state.facilitiesData, action) }),
  },
);

/**
 * The list itself becomes undefined when the page carries no `data`, so readers have to allow for
 * that.
 */
export const announcementsReducers = listReducer(
  { announcementArr: [] as unknown[] | undefined },
  { GET_ANNOUNCEMENTS: action => ({ announcementArr: (action.payload as PageRecord).data }) },
);

export const dashboard = listReducer(
  { graphsData: {} as object, settings: {} as { data?: { whatsapp?: string } } },
  {
    GET_SETTINGS: action => ({ settings: record(action) }),
    GET_GRAPHS_DATA: action => ({ graphsData: record(action) }),
  },
);

/**
 * The environment too returns to 'prod' on a `SET_AUTHED` with a falsy payload.
 */
export const envReducer = listReducer(
  { currentEnv: 'prod' },
  { SWITCH_ENV: action => ({ currentEnv: action.payload as string }) },
);
