import { createAsyncThunk, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { AlertHelper } from '@/core/alerts';
import BrandConfig from '@/core/config/tenant';
import type { FromServer } from '@/core/records';
import { AsyncKeys, removeItem, saveItem } from '@/core/storage';

/** A sign-in answers with `token`, a registration with `access_token`. */
export type MarketSessionData = FromServer<{ token: string; access_token: string; user_id: number }>;

export type MarketProfileRecord = FromServer<{
  id?: number;
  name: string;
  profile_image: string;
  firstName: string;
  lastName: string;
  nationalityId: string;
  national_id: string;
  gender: string;
  email: string;
  phoneNumber: string;
  /** With the calling code in front. */
  phone_number: string;
  dial_code: string | number;
  interested: string;
  birth_date: string;
}>;

type MarketSessionAnswer = { access_token?: string | null; data: MarketSessionData };

const signedOut = {
  userData: {} as MarketSessionData,
  isSignIn: false,
  authToken: '',
  profile: {} as MarketProfileRecord,
};

const initialAccount = {
  ...signedOut,
  loader: false,
  XTenant: BrandConfig.apiTenent,
  authStep: 'LOGIN',
  authAlertData: {} as object,
};

type Account = typeof initialAccount;

export const logoutAction = createAsyncThunk('logoutAction', async ({ cb }: { cb?: () => void } = {}) => {
  // What can't be removed is overwritten, so that it is never sent again.
  const isGone = (await removeItem(AsyncKeys.AUTH_TOKEN)) || (await saveItem(AsyncKeys.AUTH_TOKEN, null));
  if (!isGone) AlertHelper.showError();
  cb?.();
  return {};
});

const startLoading = (state: Account) => ({ ...state, loader: true });

const signIn = (state: Account, { payload }: PayloadAction<MarketSessionAnswer>) => ({
  ...state,
  loader: false,
  isSignIn: true,
  userData: payload.data,
  authToken: payload.access_token ?? '',
});

const takeProfile = (state: Account, { payload }: PayloadAction<{ data?: MarketProfileRecord | null }>) => ({
  ...state,
  loader: false,
  // A late answer may speak of somebody who has signed out since.
  profile: (state.isSignIn && payload.data) || {},
});

type Sent = { arg: { body: Record<'first_name' | 'last_name' | 'email' | 'birth_date', string> } };

/** What was sent is what is stored: the next form begins with it, even before the profile has been read again. */
const changeProfile = (state: Account, { meta }: PayloadAction<unknown, string, Sent>) => {
  const { first_name: firstName, last_name: lastName, email, birth_date } = meta.arg.body;
  const changes = { firstName, lastName, name: `${firstName} ${lastName}`, email, birth_date };
  return { ...state, profile: { ...state.profile, ...changes } };
};

const account = createSlice({
  name: 'auth',
  initialState: initialAccount,
  reducers: {
    restoreAccount: (state, { payload }: PayloadAction<Partial<Account>>) => ({
      ...state,
      ...payload,
      loader: false,
    }),
    getUserData: (state, { payload }: PayloadAction<MarketSessionData>) => ({ ...state, userData: payload }),
    clearUserData: state => ({ ...state, ...signedOut }),
    changeAuthStep: (state, { payload }: PayloadAction<string>) => ({ ...state, authStep: payload }),
    setAuthAlertData: (state, { payload }: PayloadAction<object>) => ({ ...state, authAlertData: payload }),
  },
  extraReducers: builder =>
    builder
      .addCase('login/pending', startLoading)
      .addCase('login/fulfilled' as string, signIn)
      .addCase('login/rejected', state => ({ ...state, ...signedOut, loader: false }))
      .addCase('signUpAction/pending', startLoading)
      .addCase('signUpAction/fulfilled' as string, signIn)
      .addCase('getMeAction/pending', startLoading)
      .addCase('getMeAction/fulfilled' as string, takeProfile)
      .addCase('updateProfileAction/fulfilled' as string, changeProfile)
      .addCase(logoutAction.fulfilled, state => ({ ...state, ...signedOut })),
});

export const authSlice = account.reducer;
export const { restoreAccount, getUserData, clearUserData, changeAuthStep, setAuthAlertData } =
  account.actions;

const dialogs = createSlice({
  name: 'globalSlice',
  initialState: { loginSuccessAlertVisible: false },
  reducers: {
    switchLoginSuccessAlert: (_, { payload }: PayloadAction<boolean>) => ({
      loginSuccessAlertVisible: payload,
    }),
  },
});

export const globalSlice = dialogs.reducer;
export const { switchLoginSuccessAlert } = dialogs.actions;
