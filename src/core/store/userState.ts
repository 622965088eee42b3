import BrandConfig from '@/core/config/tenant';
import type { PermissionRule } from '@/core/permissions';
import type { FromServer } from '@/core/records';
import { type LegacyAction, tableReducer } from './reducer';

export type SessionUser = FromServer<{
  id: number;
  name: string;
  first_name: string;
  last_name: string;
  email: string;
  phone_number: string;
  phone_country_code: string;
  full_phone_number: string;
  national_id: string;
  nationality: { Name: string; Iso2: string };
  gender: string;
  georgian_birthdate: string;
  membership_date: string;
  image: string;
  role: string;
  permissions: PermissionRule[];
  tenant_id: string;
  is_account_admin: boolean;
  expire_at: string;
  privacy_policy_accepted: boolean;
  visitor_access_enabled: boolean;
  handover_enabled: boolean;
  token: string;
}>;

export type StoredSession = { access_token?: string; data?: SessionUser; subdomain?: string };

export type CountryRecord = FromServer<{ Iso2: string; Dial: string; Name: string }>;

/** An opened push message: its notification fields with its data over them. */
export type PushPayload = FromServer<{
  title: string;
  body: string;
  notify_type: string;
  id?: string | number;
  category_id: string | number;
  offer_id: string | number;
  category: unknown;
  transaction_id: string | number;
  is_market_place: unknown;
}>;

const initialUserState = {
  isSignInLoading: false,
  isSignUpLoading: false,
  isCloudOTPResendCodeLoading: false,
  isCloudOTPLoading: false,
  isCreateBusinessNameLoading: false,
  isWelcomeLoading: false,
  isWelcome: false,
  isSignUp: false,
  /** Neither true nor false until the stored sign-in has been read. */
  authed: undefined as boolean | undefined,
  access_token: undefined as string | undefined,
  is_account_admin: undefined as unknown,
  subdomain: BrandConfig.apiTenent as string | undefined,
  data: undefined as SessionUser | undefined,
  notificationCount: 0,
  fcmToken: '' as string | undefined,
  notification: {} as PushPayload | undefined,
  navigatorReady: false,
  deviceToken: '' as string | undefined,
  userName: '' as unknown,
  userPhoneCountryCode: '' as unknown,
  userPhoneNumber: '' as string | undefined,
  userEmail: '' as string | undefined,
  expire_at: '',
  userVid: '' as unknown,
  businessName: '',
  contracts: [] as unknown[],
  isExcelFileLoading: false,
  isExcelFileHasError: false,
  isFilesLoading: false,
  isContractLoading: false,
  contract: { unit: {}, lease_details: {}, tenant: {} },
  contractId: undefined as unknown,
  unitImage: undefined as unknown,
  selectedTenant: {} as object,
  manualEntry: {} as { unitType?: unknown; data?: unknown; propertyStatus?: unknown },
  isTourActive: false,
  isTourModalVisible: false,
  activeStep: 1,
  showTermsAndConditionsType: undefined as unknown,
  privacyPolicyAccepted: true,
  onAirUpdatePopUp: false,
  deleteAccountLoading: false,
  rivuContracts: undefined as unknown,
  profilePic: undefined as unknown,
  isUnauthenticated: false,
  isSessionExpired: false,
  countries: [] as CountryRecord[],
};

export type UserState = typeof initialUserState;

/** The types that put their payload, whatever it is, into one field. */
const fields = {
  SET_IS_SIGN_IN_LOADING: 'isSignInLoading',
  SET_IS_SIGN_UP_LOADING: 'isSignUpLoading',
  SET_IS_CLOUD_OTP_RESEND_CODE_LOADING: 'isCloudOTPResendCodeLoading',
  SET_IS_CLOUD_OTP_LOADING: 'isCloudOTPLoading',
  SET_CREATE_BUSINESS_NAME_LOADING: 'isCreateBusinessNameLoading',
  SET_WELCOME_LOADING: 'isWelcomeLoading',
  SET_WELCOME: 'isWelcome',
  SET_IS_SIGN_UP: 'isSignUp',
  SET_AUTHED: 'authed',
  SET_ACCESS_TOKEN: 'access_token',
  SET_IS_ACCOUNT_ADMIN: 'is_account_admin',
  SET_SUBDOMAIN: 'subdomain',
  SET_DATA: 'data',
  SET_NOTIFICATION_COUNT: 'notificationCount',
  SET_FCM_TOKEN: 'fcmToken',
  SET_NOTIFICATION: 'notification',
  SET_NAVIGATOR_READY: 'navigatorReady',
  SET_DEVICE_TOKEN: 'deviceToken',
  SET_USER_NAME: 'userName',
  SET_USER_PHONE_COUNTRY_CODE: 'userPhoneCountryCode',
  SET_USER_PHONE_NUMBER: 'userPhoneNumber',
  SET_USER_EMAIL: 'userEmail',
  SET_USER_VID: 'userVid',
  SET_BUSINESS_NAME: 'businessName',
  SET_FILES: 'contracts',
  SET_IS_EXCEL_FILE_LOADING: 'isExcelFileLoading',
  SET_IS_EXCEL_FILE_HAS_ERROR: 'isExcelFileHasError',
  SET_IS_FILES_LOADING: 'isFilesLoading',
  SET_IS_CONTRACT_LOADING: 'isContractLoading',
  SET_CONTRACT: 'contract',
  SET_CONTRACT_ID: 'contractId',
  SET_UNIT_IMAGE: 'unitImage',
  SET_SELECTED_TENANT: 'selectedTenant',
  SET_TOUR_STATUS: 'isTourActive',
  SET_TOUR_MODAL_STATUS: 'isTourModalVisible',
  SET_ACTIVE_TOUR_STEPS: 'activeStep',
  COME_FROM_ADD_UNIT: 'showTermsAndConditionsType',
  UPDATE_ACCEPT_TERMS: 'privacyPolicyAccepted',
  TOGGLE_ON_AIR_UPDATE: 'onAirUpdatePopUp',
  SAVE_RIVU_CONTRACTS: 'rivuContracts',
  UPDATE_PROFILE_PIC: 'profilePic',
  SET_UN_AUTHENTICATE: 'isUnauthenticated',
  SESSION_EXPIRED: 'isSessionExpired',
  STORE_COUNTRIES: 'countries',
} as const satisfies Record<string, keyof UserState>;

type Fields = typeof fields;

/** An action that sets one field, its payload typed by the field. */
export type UserAction = {
  [Type in keyof Fields]: { type: Type; payload?: UserState[Fields[Type]] };
}[keyof Fields];

const contractPart = (part: keyof UserState['contract']) => (action: LegacyAction, state: UserState) => ({
  contract: { ...state.contract, [part]: { ...state.contract[part], ...(action.payload as object) } },
});

const manualEntryPart =
  (part: keyof UserState['manualEntry']) => (action: LegacyAction, state: UserState) => ({
    manualEntry: { ...state.manualEntry, [part]: action.payload },
  });

/** Without a management user, the token, the count and an opened message are those of the marketplace account. */
const leaveMarketplace = (_: LegacyAction, { authed }: UserState) =>
  authed ? {} : { access_token: undefined, notificationCount: 0, notification: undefined };

export const userReducer = tableReducer(initialUserState, {
  ...Object.fromEntries(
    Object.entries(fields).map(([type, field]) => [
      type,
      (action: LegacyAction) => ({ [field]: action.payload }),
    ]),
  ),
  UPDATE_CONTRACT_UNIT: contractPart('unit'),
  UPDATE_CONTRACT_LEASE: contractPart('lease_details'),
  UPDATE_CONTRACT_TENANT: contractPart('tenant'),
  SET_UNIT_TYPES: manualEntryPart('unitType'),
  SET_MANUAL_ENTRY_DATA: manualEntryPart('data'),
  SET_PROPERTY_STATUS: manualEntryPart('propertyStatus'),
  'logoutAction/fulfilled': leaveMarketplace,
  'auth/clearUserData': leaveMarketplace,
  RESET_UNIT_IMAGE: () => ({ unitImage: undefined }),
  DELETE_ACCOUNT_REQUEST: () => ({ deleteAccountLoading: true }),
  DELETE_ACCOUNT_SUCCESS: () => ({ deleteAccountLoading: false }),
  DELETE_ACCOUNT_FAIL: () => ({ deleteAccountLoading: false }),
});
