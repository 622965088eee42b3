import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { useChange } from '@/core/change';
import { isRefusal } from '@/core/errors';
import { type ApiEnvelope, getData, http, mngmtHttp } from '@/core/http';
import { logFailure } from '@/core/log';
import { STALE_TIME_1_MINUTE } from '@/core/query';
import type { FromServer } from '@/core/records';
import { saveMeData } from '@/core/session';
import { type AppThunk, store, useAppDispatch, useAppSelector } from '@/core/store/store';
import type { SessionUser } from '@/core/store/userState';
import { imagePart } from '@/data/fileRequests';
import type { PickedImage } from '@/device/photos';
import { i18n } from '@/localization/i18n';
import { faceLoginData, saveFaceLogin } from './faceLogin';
import type { PersonValues } from './userDetails';

/** The units of the signed-in user; this list comes in a form of its own. */
export type MyUnits = FromServer<{ data: { id: number; name: string }[]; meta: { total: number } }>;

export const useMyUnits = () =>
  useQuery({
    queryKey: ['MyUnits'],
    queryFn: async () => (await mngmtHttp.get<MyUnits>('rf/units')).data,
    staleTime: STALE_TIME_1_MINUTE,
  });

const readUser = (isSilent = false) => getData<SessionUser>(http, '/tenancy/api/me', {}, { isSilent });

/** Takes a changed record over. The sign-in by face names its user by the number, which may be a new one. */
const takeOver =
  (data?: SessionUser): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const number = getState().user.data?.phone_number;
    await dispatch(saveMeData({ data }));
    const face = await faceLoginData();
    if (face && face.phone_number === number) await dispatch(saveFaceLogin(face.wantFaceLogin));
  };

/** The user record is in the store, not in the cache: so it is read again when something else may have changed it. */
export const refreshUser = () => void readUser(true).then(data => store.dispatch(takeOver(data)), logFailure);

const changeUser = (path: string, body: FormData) =>
  http.post<ApiEnvelope<SessionUser>>(path, body).catch(failure => {
    if (!isRefusal(failure)) refreshUser();
    throw failure;
  });

/** Puts a new picture into the user record. */
export function useChangePicture() {
  const dispatch = useAppDispatch();
  return useChange({
    coversScreen: true,
    send: async (image: PickedImage) => {
      const body = new FormData();
      body.append('image', await imagePart(image));
      return (await changeUser('/tenancy/api/profile-image-update', body)).data?.data ?? readUser();
    },
    onSuccess: data => dispatch(saveMeData({ data })),
  });
}

/** Stores the changed details and takes over the user record that the platform then has. */
export function useProfileUpdate() {
  const dispatch = useAppDispatch();
  const cache = useQueryClient();
  const { data: user, countries } = useAppSelector(state => state.user);
  const stored = useRef<string>(undefined);

  return useChange({
    coversScreen: true,
    send: async ({ values }: { values: PersonValues }) => {
      const { nationality } = values;
      const country = nationality?.Iso2 ?? countries.find(({ Name }) => Name === nationality?.Name)?.Iso2;
      const parts = [
        ['national_id', user?.national_id ? '' : values.national_id],
        ['georgian_birthdate', values.georgian_birthdate],
        ['first_name', values.first_name],
        ['last_name', values.last_name],
        ['gender', values.gender],
        ['phone_country_code[id]', values.phone_country_code],
        ['phone_number', values.phone_number],
        ['nationality', country],
        ['email', values.email],
      ] as const;

      const body = new FormData();
      for (const [name, value] of parts) {
        if (value || name === 'gender' || name === 'email') body.append(name, value ?? '');
      }
      // When only the second step failed, pressing Save again takes only that one.
      const text = JSON.stringify(values);
      if (stored.current !== text) {
        await changeUser('/tenancy/api/profile-update', body);
        const national_id = user?.national_id || values.national_id;
        await dispatch(takeOver(user && { ...user, ...values, national_id }));
      }
      stored.current = text;
      return readUser();
    },
    success: i18n.t('common.success'),
    onSuccess: async data => {
      await dispatch(takeOver(data));
      void cache.resetQueries();
    },
  });
}
