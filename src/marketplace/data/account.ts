import { createAsyncThunk } from '@reduxjs/toolkit';
import { type AxiosInstance, isAxiosError } from 'axios';
import { useLayoutEffect } from 'react';
import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { type ErrorBody, getErrorFromMultiPlaces } from '@/core/errors';
import { type ApiEnvelope, http, isSuccessStatusCode } from '@/core/http';
import { axiosAPI, catchHandler } from '@/core/marketHttp';
import { navigationRef } from '@/core/navigation';
import { refreshUnreadCount } from '@/core/notifications';
import { setAccessToken } from '@/core/session';
import { AsyncKeys, getItem, saveItem } from '@/core/storage';
import {
  logoutAction,
  type MarketProfileRecord,
  type MarketSessionData,
  switchLoginSuccessAlert,
} from '@/core/store/marketplace';
import { type AppThunk, store, useAppDispatch, useAppSelector } from '@/core/store/store';
import { signInSignal } from '@/core/tenancy';
import { i18n } from '@/localization/i18n';

export const MIN_PHONE_NUMBER_LENGTH = 9;

export const useIsMarketSignedIn = () => useAppSelector(state => state.authSlice.isSignIn);

/** What a code was asked for with; it is sent again with the code, and for a new one. */
export type CodeRequest = { isSignUp?: boolean; body: { vid?: string | null } };

/** The body of a refusal, or the error of a request without an answer. */
export type Failure = ErrorBody & { status?: number; statusCode?: number };

type Call<Answer, Body = object> = {
  body: Body;
  cb?: (answer: Answer) => void;
  cbErr?: (failure: Failure) => void;
  setLoader?: (isLoading: boolean) => void;
};

/** What to tell the user of a failure. */
export const textOf = (failure: Failure) =>
  isAxiosError(failure)
    ? i18n.t('common.noConnection')
    : [getErrorFromMultiPlaces(failure) ?? i18n.t('common.tryAgainError')].flat().join('\n');

/** A body may hold an error code under a status of success. */
export const isRefusedInBody = (body?: { code?: number } | null) => Number(body?.code) >= 400;

/** Takes every status, so that the client neither alerts nor ends a sign-in. A refusal is thrown as its body. */
async function post<Data>(client: AxiosInstance, path: string, body: object, signal?: AbortSignal) {
  const { status, data } = await client.post<(ApiEnvelope<Data> & ErrorBody) | null>(path, body, {
    validateStatus: () => true,
    signal,
  });
  if (isSuccessStatusCode(status) && data && !isRefusedInBody(data)) return data;
  throw { message: data?.message, errors: data?.errors, status, statusCode: status } satisfies Failure;
}

/** An action that calls its caller back. `tell` speaks of a failure where the caller doesn't. */
const accountAction = <Answer, Body = object>(
  type: string,
  send: (body: Body, dispatch: (action: { type: string }) => void) => Promise<Answer>,
  tell?: (failure: Failure) => void,
) =>
  createAsyncThunk(type, async ({ body, cb, cbErr, setLoader }: Call<Answer, Body>, { dispatch }) => {
    setLoader?.(true);
    try {
      const answer = await send(body, dispatch);
      cb?.(answer);
      return answer;
    } catch (failure) {
      tell?.(failure as Failure);
      cbErr?.(failure as Failure);
      throw failure;
    } finally {
      setLoader?.(false);
    }
  });

export const sendLoginOtpAction = accountAction('sendLoginOtpAction', body =>
  post<{ vid?: string }>(http, 'tenancy/send-verification', body),
);

export const sendRegisterOtpAction = accountAction(
  'sendRegisterOtpAction',
  body => post<{ id?: string }>(http, 'tenancy/marketplace/register/send-verification', body),
  failure => AlertHelper.showError(textOf(failure)),
);

async function enter(client: AxiosInstance, path: string, body: object, tokenName: 'token' | 'access_token') {
  const push = await getItem<{ device_token?: string }>(AsyncKeys.NOTIFICATIONS_TOKEN);
  const sent = { ...body, fcm_token: push?.device_token };
  const answer = await post<MarketSessionData>(client, path, sent, signInSignal());
  const token = answer.data?.[tokenName];
  if (!token) throw {} satisfies Failure;
  await saveItem(AsyncKeys.AUTH_TOKEN, token);
  return answer;
}

export const loginAction = accountAction('login', async (body, dispatch) => {
  const answer = await enter(http, 'tenancy/login', body, 'token');
  dispatch(switchLoginSuccessAlert(true));
  return answer;
});

export const signUpAction = accountAction('signUpAction', body =>
  enter(axiosAPI, 'tenancy/marketplace/register', body, 'access_token'),
);

/**
 * Makes a member's token that of the user state. A management user keeps his own there; the clients then send
 * the member's on the marketplace's paths alone.
 */
export const adoptToken =
  (token?: string | null): AppThunk =>
  (dispatch, getState) => {
    const { authed, access_token } = getState().user;
    if (!token || authed || token === access_token) return;
    dispatch(setAccessToken(token));
    void refreshUnreadCount();
  };

export const getMarketPlaceAccessToken = (): AppThunk<Promise<void>> => async dispatch =>
  dispatch(adoptToken(await getItem<string>(AsyncKeys.AUTH_TOKEN)));

/** After a restart, the first requests of the screens below would leave before the storage has been read. */
export function useRestoredToken() {
  const dispatch = useAppDispatch();
  const token = useAppSelector(({ authSlice: { userData } }) => userData.token ?? userData.access_token);
  useLayoutEffect(() => dispatch(adoptToken(token)), [dispatch, token]);
}

let latestRead = 0;

export const getMeAction = createAsyncThunk('getMeAction', async ({ cb }: { cb?: () => void } = {}) => {
  latestRead += 1;
  const read = latestRead;
  try {
    const { data } = await http.get<ApiEnvelope<MarketProfileRecord> | null>(
      '/tenancy/marketplace/profile/me',
    );
    if (data?.code === 200) cb?.();
    // An earlier read may lack what was saved since.
    return read === latestRead ? (data ?? {}) : { data: store.getState().authSlice.profile };
  } catch (failure) {
    catchHandler(failure);
    throw failure;
  }
});

/** A change of the account has succeeded only where its body says so. */
export async function changeAccount(path: string, body: object) {
  const { data } = await axiosAPI.post<(ApiEnvelope<unknown> & ErrorBody) | null>(path, body);
  if (data?.code === 200) return data;
  throw { message: textOf(data ?? {}) } satisfies Failure;
}

export const updateProfileAction = accountAction(
  'updateProfileAction',
  body => changeAccount('profile/edit-profile', body),
  catchHandler,
);

/** Such an action as a change: a screen that has been left is not called back. */
export function useAccountChange<Answer>(
  action: ReturnType<typeof accountAction<Answer>>,
  onSuccess: (answer: Answer) => void,
) {
  const dispatch = useAppDispatch();
  return useChange({
    send: ({ body }: { body: object }) =>
      new Promise<Answer>((cb, cbErr) => void dispatch(action({ body, cb, cbErr }))),
    onSuccess,
    // The action or the screen has told it.
    tell: false,
  });
}

export const updateProfilePictureAction = accountAction(
  'updateProfilePictureAction',
  (form: FormData) => changeAccount('profile/change-profile-image', form),
  catchHandler,
);

/** The fresh tabs come last, so that nothing of theirs is asked for with the old token. */
export const signOut = (): AppThunk<Promise<void>> => async dispatch => {
  await dispatch(logoutAction({}));
  navigationRef.reset({ routes: [{ name: 'STACK_BOTTOM_TAB_NAVIGATION' }] });
};
