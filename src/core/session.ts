import { queryClient } from './query';
import { getItem, removeItem, saveItem } from './storage';
import { logoutAction } from './store/marketplace';
import type { AppThunk } from './store/store';
import type { CountryRecord, PushPayload, SessionUser, StoredSession, UserAction } from './store/userState';

const sessionKey = 'user';

/** Creators of actions that set one field of the user state. */
const setter =
  <Type extends UserAction['type']>(type: Type) =>
  (payload: Extract<UserAction, { type: Type }>['payload']) => ({ type, payload });

export const changeSessionExpired = setter('SESSION_EXPIRED');
export const setShowTermsAndConditions = setter('COME_FROM_ADD_UNIT');
export const setIsSignUp = setter('SET_IS_SIGN_UP');
export const setIsCloudOTPLoading = setter('SET_IS_CLOUD_OTP_LOADING');
export const setIsWelcomeLoading = setter('SET_WELCOME_LOADING');
export const setIsWelcome = setter('SET_WELCOME');
export const toggleOnAirUpdateAction = setter('TOGGLE_ON_AIR_UPDATE');
export const setAccessToken = setter('SET_ACCESS_TOKEN');
export const setCurrSubDomain = setter('SET_SUBDOMAIN');
export const setNotificationCount = setter('SET_NOTIFICATION_COUNT');
export const setNotification = (message: PushPayload) => setter('SET_NOTIFICATION')(message);
export const setNavigatorReady = setter('SET_NAVIGATOR_READY');
export const setDeviceToken = setter('SET_DEVICE_TOKEN');
export const setTourStep = setter('SET_ACTIVE_TOUR_STEPS');
export const startTour = setter('SET_TOUR_STATUS');
export const setTourModalStatus = setter('SET_TOUR_MODAL_STATUS');
export const storeCountries = (countries: CountryRecord[]) => setter('STORE_COUNTRIES')(countries);
export const changeSelectedTenant = setter('SET_SELECTED_TENANT');

const acceptTerms = setter('UPDATE_ACCEPT_TERMS');
const setData = setter('SET_DATA');
const setAuthed = setter('SET_AUTHED');

/** A stored session is only whole with its token and its user. */
const isWhole = (session: StoredSession | null): session is Required<StoredSession> =>
  Boolean(session?.access_token && session.data);

const saveUser =
  ({ data, subdomain, access_token }: StoredSession): AppThunk =>
  dispatch => {
    dispatch(setData(data));
    dispatch(acceptTerms(data?.privacy_policy_accepted ?? false));
    dispatch(setCurrSubDomain(subdomain));
    dispatch(setAccessToken(access_token));
    dispatch(changeSessionExpired(false));
    dispatch(setAuthed(true));
  };

/** A session that can't be written must not leave an older one to come back at the next start. */
async function store(session: StoredSession) {
  if (!(await saveItem(sessionKey, session))) await removeItem(sessionKey);
}

export const saveUserData =
  (session: StoredSession): AppThunk<Promise<void>> =>
  async dispatch => {
    dispatch(saveUser(session));
    await store(session);
  };

export const hasStoredSession = async () => isWhole(await getItem<StoredSession>(sessionKey));

export const getCurrUser = (): AppThunk<Promise<void>> => async dispatch => {
  const session = await getItem<StoredSession>(sessionKey);
  if (isWhole(session)) dispatch(saveUser(session));
  else dispatch(setAuthed(false));
};

export const logOut = (): AppThunk<Promise<void>> => async dispatch => {
  dispatch(setAuthed(false));
  dispatch(setAccessToken(undefined));
  dispatch(setData(undefined));
  dispatch(setDeviceToken(undefined));
  dispatch(setter('SET_FCM_TOKEN')(undefined));
  dispatch(setter('SET_NOTIFICATION')(undefined));
  dispatch(setNavigatorReady(false));
  dispatch(setNotificationCount(0));
  queryClient.clear();
  // What can't be removed is overwritten, so that nobody is signed in by it later.
  if (!(await removeItem(sessionKey))) await saveItem(sessionKey, null);
  await dispatch(logoutAction({}));
};

/** Takes the changed record of the signed-in user over, into the stored session too. */
export const saveMeData =
  ({ data }: { data?: SessionUser }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { data: user, access_token, subdomain } = getState().user;
    // A late answer may speak of somebody who has signed out since.
    if (!data || !user || String(data.id) !== String(user.id)) return;
    dispatch(setData(data));
    await store({ access_token, data, subdomain });
  };

/** The server's word on the terms, kept in the user record so that the next start knows it. */
export const acceptTermsAction =
  (accepted: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(acceptTerms(accepted));
    const { data } = getState().user;
    if (data && data.privacy_policy_accepted !== accepted) {
      await dispatch(saveMeData({ data: { ...data, privacy_policy_accepted: accepted } }));
    }
  };
