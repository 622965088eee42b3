/*
 * Has the platform send a verification, then logs the member in through the store with the
 * returned `vid` and the code.
 */
import BrandConfig from '@/core/config/tenant';
import { switchLoginSuccessAlert } from '@/core/store/marketplace';
import { store } from '@/core/store/store';
import { getMarketPlaceAccessToken, getMeAction, loginAction } from '@/marketplace/data/account';
import { known } from '../../platform/known';
import { call, code, platform } from './platform';
import { rest } from './time';

/** For a row's `before`: the marketplace's regular member has signed in. */
export async function asMember() {
  const { phone_number } = platform.company.members.require(known.members.regular);
  const number = { phone_number, phone_country_code: { id: 'SA' }, is_market_place: true };
  const { vid } = await call<{ vid: string }>(
    `${BrandConfig.baseURL}/tenancy/send-verification`,
    undefined,
    number,
  );
  // The login is left running while `rest` lets the application settle; `unwrap` then throws if it
  // was rejected.
  const signingIn = store.dispatch(loginAction({ body: { ...number, vid, code } }));
  await rest();
  await signingIn.unwrap();
  store.dispatch(switchLoginSuccessAlert(false));
  // Nothing here waits for these two answers, so the caller goes on while they may still be
  // loading.
  void store.dispatch(getMeAction({}));
  void store.dispatch(getMarketPlaceAccessToken());
}
