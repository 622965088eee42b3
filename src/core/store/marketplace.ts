import { createAsyncThunk, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import BrandConfig from '@/core/config/tenant';
import { AsyncKeys, removeItem } from '@/core/storage';
import { tableReducer } from './reducer';

const signedOut = { userData: {} as object, isSignIn: false, authToken: '' };

export const initialAccount = {
  ...signedOut,
  loader: false,
  XTenant: BrandConfig.apiTenent,
  profile: {} as object,
  authStep: 'LOGIN',
  authAlertData: {} as object,
};

export const logoutAction = createAsyncThunk('auth/logout', async ({ cb }: { cb?: () => void } = {}) => {
  await removeItem(AsyncKeys.AUTH_TOKEN);
  cb?.();
});

const account = createSlice({
  name: 'auth',
  initialState: initialAccount,
  reducers: {
    restoreAccount: (state, { payload }: PayloadAction<Partial<typeof initialAccount>>) => ({
      ...state,
      ...payload,
      loader: false,
    }),
    clearUserData: state => ({ ...state, ...signedOut }),
  },
  extraReducers: builder => builder.addCase(logoutAction.fulfilled, state => ({ ...state, ...signedOut })),
});

export const authSlice = account.reducer;
export const { clearUserData, restoreAccount } = account.actions;

const answer = { code: 0, message: '', data: {} as object, details: {} as object, loader: true };

export const propertySlice = tableReducer(
  { ...answer, mostViewed: [] as unknown[], filters: {} as object },
  {},
);
export const exploreSlice = tableReducer(answer, {});
export const favouriteSlice = tableReducer(answer, {});
export const advertisementSlice = tableReducer(
  { code: 0, description: '', data: [] as unknown[], loader: true },
  {},
);
export const myBookingsSlice = tableReducer(
  {
    myBookingsList: [] as unknown[],
    currentPage: 1,
    totalPages: 0,
    myHistoryBookingsList: [] as unknown[],
    historyCurrentPage: 1,
    historyTotalPages: 0,
    loaderBooking: false,
    singleBookingDetails: {} as object,
    availableDaysAndTimes: {} as object,
  },
  {},
);
export const globalSlice = tableReducer({ loginSuccessAlertVisible: false }, {});
