import { type Callbacks, deleteMngmt, get, getMngmt, post } from './callbackRequests';
import { pathTo } from './client';
import { mapErrors } from './errors';
import type { FromServer } from './records';
import { logOut, setAccessToken, setCurrSubDomain, setIsCloudOTPLoading } from './session';
import type { AppThunk } from './store/store';
import type { SessionUser } from './store/userState';

/** A country as the phone field gives it: its two letters and its calling code. */
export type PhoneCountry = { id: string; callingCode?: string };

type TokenAnswer = {
  data: { token: string } & FromServer<{ is_account_admin: boolean; business_name: string }>;
};
type CodeSentAnswer = { data: { vid: string } };
type Answered<Body> = (body: Body) => void;
type Failed = (failure: unknown) => void;

/** The body of both sign-ins: by code and by face recognition. */
type SignInBody = {
  code?: string;
  vid?: string;
  phone_number: string;
  phone_country_code: { id: string };
  fcm_token?: string;
  device_id: string;
};

export type SignUpDetails = {
  first_name: string;
  last_name: string;
  national_id: string;
  email: string;
  name?: string;
  phone_number: string;
  phone_country_code: PhoneCountry;
  privacy_policy_accept: boolean;
  vid?: string;
  code?: string;
  business_name?: string;
};

const withToken: Callbacks<TokenAnswer> = { needs: answer => answer?.data?.token };

let signingIn = new AbortController();

export const signInSignal = () => signingIn.signal;

/** For whoever asks for a code: the late answer to an earlier one would let in somebody else than the screen names. */
export function callOffSignIn() {
  signingIn.abort();
  signingIn = new AbortController();
}

const askForCode = (path: string) => (body: object, callbacks: Callbacks<CodeSentAnswer>) => {
  callOffSignIn();
  post(path, { needs: answer => answer?.data?.vid, ...callbacks }, body);
};

export const sendSignInVerificationReq = askForCode('/tenancy/send-verification');
const sendSignUpCodeReq = askForCode('/tenancy/api/signup/send-verification');

const setToken =
  ({ token, is_account_admin }: { token?: string; is_account_admin?: unknown }): AppThunk =>
  dispatch => {
    dispatch(setAccessToken(token));
    dispatch({ type: 'SET_IS_ACCOUNT_ADMIN', payload: is_account_admin });
  };

type EnteredDetails = Partial<Pick<SignUpDetails, 'name' | 'phone_country_code' | 'phone_number' | 'email'>>;

const setUserSignUpInfo =
  (details: EnteredDetails, vid: string): AppThunk =>
  dispatch => {
    dispatch({ type: 'SET_USER_NAME', payload: details.name });
    dispatch({ type: 'SET_USER_PHONE_COUNTRY_CODE', payload: details.phone_country_code });
    dispatch({ type: 'SET_USER_PHONE_NUMBER', payload: details.phone_number });
    dispatch({ type: 'SET_USER_EMAIL', payload: details.email });
    dispatch({ type: 'SET_USER_VID', payload: vid });
  };

const signIn =
  (path: string) =>
  (
    body: SignInBody,
    onSuccess: Answered<TokenAnswer>,
    onError: Failed,
    options: { headers?: Record<string, string> } = {},
  ): AppThunk =>
  dispatch => {
    dispatch(setIsCloudOTPLoading(true));
    post<TokenAnswer>(
      path,
      {
        ...options,
        ...withToken,
        signal: signInSignal(),
        success: answer => {
          dispatch(setToken(answer.data));
          dispatch(setIsCloudOTPLoading(false));
          onSuccess(answer);
        },
        error: failure => {
          dispatch(setIsCloudOTPLoading(false));
          onError(failure);
        },
      },
      body,
    );
  };

export const signInVerifyPhone = signIn('/tenancy/login');
export const faceIdFastLogin = signIn('/tenancy/api/auto-login');

/** The record may come without a token; then the one that read it stays. */
export const getMe =
  (onSuccess: Answered<{ data: SessionUser }>, onError: Failed): AppThunk =>
  (dispatch, getState) =>
    get<{ data: SessionUser }>('/tenancy/api/me', {
      needs: answer => answer?.data,
      signal: signInSignal(),
      success: answer => {
        dispatch(setToken({ ...answer.data, token: answer.data.token || getState().user.access_token }));
        onSuccess(answer);
      },
      error: onError,
    });

export const sendSignUpVerification =
  (form: SignUpDetails, onSuccess: Answered<{ vid: string }>, onError: Failed): AppThunk =>
  dispatch => {
    const setIsLoading = (payload: boolean) => dispatch({ type: 'SET_IS_SIGN_UP_LOADING', payload });
    setIsLoading(true);
    const { phone_number, phone_country_code, privacy_policy_accept } = form;
    sendSignUpCodeReq(
      { phone_number, phone_country_code: phone_country_code.id, privacy_policy_accept },
      {
        success: ({ data }) => {
          dispatch(setUserSignUpInfo(form, data.vid));
          setIsLoading(false);
          onSuccess(data);
        },
        error: failure => {
          setIsLoading(false);
          onError(failure);
        },
      },
    );
  };

const resendCode =
  (sendReq: typeof sendSignInVerificationReq) =>
  (data: EnteredDetails, onError: Failed, onSuccess?: Answered<string>): AppThunk =>
  dispatch => {
    const setIsLoading = (payload: boolean) =>
      dispatch({ type: 'SET_IS_CLOUD_OTP_RESEND_CODE_LOADING', payload });
    setIsLoading(true);
    sendReq(data, {
      success: answer => {
        dispatch(setUserSignUpInfo(data, answer.data.vid));
        setIsLoading(false);
        onSuccess?.(answer.data.vid);
      },
      error: failure => {
        setIsLoading(false);
        onError(failure);
      },
    });
  };

export const resendSignInCode = resendCode(sendSignInVerificationReq);
export const resendSignUpCode = resendCode(sendSignUpCodeReq);

export const submitUsername =
  (data: SignUpDetails, onSuccess: Answered<TokenAnswer>, onError: Failed): AppThunk =>
  dispatch => {
    const setIsLoading = (payload: boolean) =>
      dispatch({ type: 'SET_CREATE_BUSINESS_NAME_LOADING', payload });
    setIsLoading(true);
    const { email, name, national_id, first_name, last_name, phone_number, phone_country_code } = data;
    const { vid, code, business_name, privacy_policy_accept } = data;
    post<TokenAnswer>(
      '/tenancy/api/signup/create-tenant',
      {
        ...withToken,
        success: answer => {
          dispatch(setToken(answer.data));
          dispatch(setCurrSubDomain(answer.data.business_name ?? business_name));
          setIsLoading(false);
          onSuccess(answer);
        },
        error: failure => {
          setIsLoading(false);
          onError(failure);
        },
      },
      {
        email,
        name,
        national_id,
        first_name,
        last_name,
        phone_number,
        phone_country_code: phone_country_code.id,
        vid,
        code,
        business_name,
        privacy_policy_accept,
      },
    );
  };

export const deleteAccount =
  (id: number): AppThunk =>
  dispatch => {
    dispatch({ type: 'DELETE_ACCOUNT_REQUEST' });
    deleteMngmt(pathTo('/contacts', id), {
      success: () => {
        dispatch({ type: 'DELETE_ACCOUNT_SUCCESS' });
        void dispatch(logOut());
      },
      error: failure => {
        dispatch({ type: 'DELETE_ACCOUNT_FAIL' });
        mapErrors(failure);
      },
    });
  };

type CompanySettings = FromServer<{ data: { whatsapp: string } }>;

/** Reads the company settings into the store. */
export const getSettings =
  (callback?: Answered<CompanySettings>, onError?: Failed): AppThunk =>
  dispatch =>
    getMngmt<CompanySettings>('/settings', {
      needs: settings => settings,
      error: onError,
      success: settings => {
        dispatch({ type: 'GET_SETTINGS', payload: settings });
        callback?.(settings);
      },
    });
