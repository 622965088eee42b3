import BrandConfig from '@/core/config/tenant';
import { faceIdPermissionRequest } from '@/core/facePermission';
import { logFailure } from '@/core/log';
import { setCurrSubDomain } from '@/core/session';
import { AsyncKeys, getItem, saveItem } from '@/core/storage';
import type { AppThunk } from '@/core/store/store';
import { faceIdFastLogin, type PhoneCountry } from '@/core/tenancy';
import { checkFace, faceSensor } from '@/device/biometrics';
import { recordError } from '@/device/crashReports';
import { signInWith, subdomainOfBuild, thisDevice } from './signIn';

/** Whom this phone signs in by face, and to which company. It outlives the sign-in. */
export type FaceIdLoginData = {
  phone_number: string;
  phone_country_code: PhoneCountry;
  wantFaceLogin: boolean;
  subdomain?: string;
};

export const faceLoginData = () => getItem<FaceIdLoginData>(AsyncKeys.FACE_ID_DATA);

/** The offer is made on phones that can look at their user, until he has said yes, or has set the switch. */
export const mayOfferFaceLogin = async () =>
  (await new Promise(faceIdPermissionRequest)) &&
  !(await faceLoginData()) &&
  (await faceSensor().catch(logFailure)) === 'ready';

/** The platform knows this phone since a code was last accepted on it. */
export const isPhoneKnown = () => getItem<boolean>(AsyncKeys.IS_FACE_ID_SAVED_IN_DATABASE);

/** Remembers whether the signed-in user wants to sign in by face on this phone. */
export const saveFaceLogin =
  (wantFaceLogin: boolean): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const { data: user, subdomain } = getState().user;
    if (!user?.phone_number) return;
    await saveItem(AsyncKeys.FACE_ID_DATA, {
      phone_number: user.phone_number,
      phone_country_code: { id: user.phone_country_code ?? 'SA' },
      wantFaceLogin,
      subdomain,
    } satisfies FaceIdLoginData);
  };

/** Whether the phone has recognised its user; a cancelled check counts as not. */
export const faceIdDetection = () =>
  checkFace('Sign in').catch(error => {
    logFailure(error);
    return false;
  });

/** Signs in the user whom this phone remembers, once it has recognised the face. */
export const signInByFace =
  ({ phone_number, phone_country_code, subdomain }: FaceIdLoginData): AppThunk<Promise<void>> =>
  async dispatch => {
    dispatch(setCurrSubDomain(subdomain));
    const body = { phone_number, phone_country_code: { id: phone_country_code.id }, ...(await thisDevice()) };
    dispatch(
      faceIdFastLogin(
        body,
        ({ data }) =>
          dispatch(
            signInWith(data.token, {
              subdomainOf: ({ tenant_id }) =>
                BrandConfig.baseURL.includes('dev') ? tenant_id : subdomainOfBuild(tenant_id),
            }),
          ),
        recordError,
        subdomain ? { headers: { 'X-Tenant': subdomain } } : {},
      ),
    );
  };
