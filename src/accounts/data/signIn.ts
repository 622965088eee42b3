import BrandConfig from '@/core/config/tenant';
import { saveUserData, setIsCloudOTPLoading } from '@/core/session';
import { AsyncKeys, getItem, saveItem } from '@/core/storage';
import type { AppThunk } from '@/core/store/store';
import type { SessionUser } from '@/core/store/userState';
import { getMe, type PhoneCountry, type SignUpDetails, signInVerifyPhone } from '@/core/tenancy';
import { deviceId } from '@/device/application';
import { recordError } from '@/device/crashReports';

/** What the sign-in screen asked a code for. */
type SignInDetails = {
  subdomain?: string;
  phone_number: string;
  phone_country_code: PhoneCountry;
  password: '';
  vid: string;
};

/** Where a code was asked for, and with what. */
export type CodeRequest =
  { prev: 'SignIn'; data: SignInDetails } | { prev: 'SignUp'; data: SignUpDetails & { vid: string } };

export const saudiArabia: PhoneCountry = { id: 'SA', callingCode: '+966' };

/** The country that was chosen in a phone field, as the platform wants it. */
export const signInCountry = ({
  cca2,
  callingCode,
}: {
  cca2: string;
  callingCode: string[];
}): PhoneCountry => ({
  id: cca2,
  callingCode: `+${callingCode.join(',')}`,
});

/** What tells the platform which phone signs in, and where its messages go. */
export async function thisDevice() {
  const [push, device_id] = await Promise.all([
    getItem<{ device_token?: string }>(AsyncKeys.NOTIFICATIONS_TOKEN),
    deviceId(),
  ]);
  return { fcm_token: push?.device_token, device_id };
}

type SignInEnd = {
  subdomainOf: (user: SessionUser) => string | null | undefined;
  onSaved?: () => void;
};

/** Reads whose token it is and saves the sign-in, which opens the signed-in screens. */
export const signInWith =
  (access_token: string | undefined, { subdomainOf, onSaved }: SignInEnd): AppThunk =>
  (dispatch, getState) => {
    if (getState().user.isCloudOTPLoading) return;
    dispatch(setIsCloudOTPLoading(true));
    dispatch(
      getMe(
        ({ data }) => {
          void dispatch(
            saveUserData({ access_token, data, subdomain: subdomainOf(data) ?? getState().user.subdomain }),
          );
          dispatch(setIsCloudOTPLoading(false));
          onSaved?.();
        },
        failure => {
          recordError(failure);
          dispatch(setIsCloudOTPLoading(false));
        },
      ),
    );
  };

type Verification = {
  code: string;
  vid: string;
  details: CodeRequest['data'];
  /** The code is used up from here on. */
  onAccepted: (token?: string) => void;
};

export const verifyCode =
  ({ code, vid, details, onAccepted }: Verification): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().user.isCloudOTPLoading) return;
    dispatch(setIsCloudOTPLoading(true));
    const { phone_number, phone_country_code } = details;
    const body = {
      code,
      vid,
      phone_number,
      phone_country_code: { id: phone_country_code.id },
    };
    dispatch(
      signInVerifyPhone(
        { ...body, ...(await thisDevice()) },
        answer => {
          void saveItem(AsyncKeys.IS_FACE_ID_SAVED_IN_DATABASE, true);
          onAccepted(answer.data.token);
        },
        () => {},
      ),
    );
  };

/** A brand's own build serves one company; in others the company is the one that was signed in to. */
export const subdomainOfBuild = (other?: string | null) => BrandConfig.apiTenent || other;
