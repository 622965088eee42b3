import {
  combineReducers,
  configureStore,
  createSlice,
  type PayloadAction,
  type ThunkAction,
} from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { getItem, saveItem } from '@/core/storage';
import * as legacy from './legacy';
import { myBookingsSlice } from './marketBookings';
import * as catalogue from './marketCatalogue';
import * as marketplace from './marketplace';
import type { LegacyAction } from './reducer';
import { userReducer } from './userState';

const misc = createSlice({
  name: 'misc',
  initialState: { loading: false },
  reducers: {
    setLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.loading = payload;
    },
  },
});

export const { setLoading } = misc.actions;

const rootReducer = combineReducers({
  user: userReducer,
  misc: misc.reducer,
  offersReducer: legacy.offersReducer,
  serviceProvider: legacy.serviceProvider,
  globalReducer: legacy.globalReducer,
  propertiesReducer: legacy.propertiesReducer,
  issuesReducer: legacy.issuesReducer,
  suggestionsReducer: legacy.suggestionsReducer,
  subCategoryComplaintsReducer: legacy.subCategoryComplaintsReducer,
  onBoarding: legacy.onBoarding,
  bookingsReducer: legacy.bookingsReducer,
  announcementsReducers: legacy.announcementsReducers,
  dashboard: legacy.dashboard,
  envReducer: legacy.envReducer,
  propertyReducer: catalogue.propertySlice,
  authSlice: marketplace.authSlice,
  propertySlice: catalogue.propertySlice,
  myBookingsSlice,
  exploreSlice: catalogue.exploreSlice,
  favouriteSlice: catalogue.favouriteSlice,
  advertisementSlice: catalogue.advertisementSlice,
  globalSlice: marketplace.globalSlice,
});

// Development's checks of the state stay, without their complaint about a machine that is busy.
const unhurried = { warnAfter: Number.POSITIVE_INFINITY };

export const store = configureStore({
  reducer: rootReducer,
  middleware: defaults => defaults({ immutableCheck: unhurried, serializableCheck: unhurried }),
});

export type RootState = ReturnType<typeof rootReducer>;
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, LegacyAction>;

export const useAppDispatch = useDispatch.withTypes<typeof store.dispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();

/** The role of the signed-in user. */
export const useRole = () => useAppSelector(state => state.user.data?.role);

// Only the marketplace account outlives the run.
type StoredRoot = { version: 1; authSlice: RootState['authSlice'] };

async function restoreMarketplaceAccount() {
  const stored = await getItem<StoredRoot>('root');
  if (stored?.authSlice) store.dispatch(marketplace.restoreAccount(stored.authSlice));

  let saved = store.getState().authSlice;
  store.subscribe(() => {
    const { authSlice } = store.getState();
    if (authSlice === saved) return;
    saved = authSlice;
    void saveItem('root', { version: 1, authSlice } satisfies StoredRoot);
  });
}

void restoreMarketplaceAccount();
