import { useQuery } from '@tanstack/react-query';
import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { type ApiEnvelope, getData, mngmtHttp } from '@/core/http';
import { dropFromCache, usePagedList } from '@/core/lists';
import { logFailure } from '@/core/log';
import type { FromServer } from '@/core/records';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/core/store/store';
import { i18n } from '@/localization/i18n';

export type OfferId = number | string;

export type OfferRecord = FromServer<{
  id: number;
  title: string;
  /** How the offer is redeemed. */
  description: string;
  provider_name: string;
  provider_logo: string;
  image: string;
  category: { id: number; name: string };
  requests_count: number | string;
  /** Null until the signed-in user has redeemed the offer. */
  status: number | string;
  /** Set on the offers of outside providers, which can be neither edited nor deleted here. */
  service_provider_status: number | string;
  /** "online" has a code and a website, any other a QR code. */
  promo_code_type: string;
  promo_code: string | number;
  website: string;
  qrcode_link: string;
  offer_requests: { id: number; user_name: string }[];
}>;

export const OFFERS_LIST = 'OffersList';
export const offerKey = (id: OfferId) => [`OFFERS-${id}`];

/** The offers of one category, or with null of all. */
export function useOffersListData({ categoryID }: { categoryID: number | null }) {
  const list = usePagedList<OfferRecord>({
    queryKey: [OFFERS_LIST, categoryID],
    path: 'offers',
    params: { category_id: categoryID ?? undefined },
  });
  return { ...list, totalNumber: list.total ?? 0 };
}

export const totalRedemptionsOf = (offers: readonly OfferRecord[] = []) =>
  offers.reduce((sum, { requests_count }) => sum + (Number(requests_count) || 0), 0);

/** Goes back to the platform as the list has carried it. */
type ProviderStatus = OfferRecord['service_provider_status'];

export const useOfferDetailsData = (id: OfferId, service_provider_status?: ProviderStatus) =>
  useQuery({
    queryKey: [...offerKey(id), service_provider_status],
    queryFn: () => getData<OfferRecord>(mngmtHttp, pathTo('/offers', id), { service_provider_status }),
  });

export function useRedeemOffer(id: OfferId, status?: ProviderStatus) {
  const user_id = useAppSelector(state => state.user.data?.id);
  return useChange({
    send: () =>
      mngmtHttp.post('offer_requests', {
        offer_id: id,
        user_id,
        service_provider_status: status ?? undefined,
      }),
    success: i18n.t('offerRedeemedMsg'),
  });
}

// The store's own copy of the offers.

const getOffersReq =
  (path: string, category_id?: OfferId): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      const { data } = await mngmtHttp.get<ApiEnvelope<unknown>>(path, { params: { category_id } });
      dispatch({ type: 'GET_OFFERS_SUCCESS', payload: data.data, allData: data });
    } catch (failure) {
      logFailure(failure);
      dispatch({ type: 'GET_OFFERS_FAIL' });
    }
  };

export const getOffers = (): AppThunk<Promise<void>> => dispatch => {
  dispatch({ type: 'GET_OFFERS_REQUEST' });
  return dispatch(getOffersReq('/offers/'));
};

/** "0000" stands for all categories. */
export const getOffersByCatg = (id: OfferId) => getOffersReq('offers', id === '0000' ? undefined : id);

export const createOffer =
  (body: FormData): AppThunk<Promise<void>> =>
  async dispatch => {
    dispatch({ type: 'CREATE_OFFER_REQUEST' });
    try {
      const { data } = await mngmtHttp.post<ApiEnvelope<OfferRecord> | null>('/offers/', body);
      dispatch({ type: 'CREATE_OFFER_SUCCESS', payload: data?.data });
    } catch (failure) {
      dispatch({ type: 'CREATE_OFFER_FAIL' });
      throw failure;
    }
  };

const deleteOfferAction = async (id: OfferId) =>
  (await mngmtHttp.delete<ApiEnvelope<never> | null>(pathTo('offers', id))).data;

export function useDeleteOffer(id: OfferId) {
  const dispatch = useAppDispatch();
  return useChange({
    send: () => deleteOfferAction(id).finally(() => void dispatch(getOffers())),
    refreshes: [[OFFERS_LIST]],
    onSuccess(answer) {
      dropFromCache([[OFFERS_LIST]], id);
      AlertHelper.showMessage('success', answer?.message);
    },
    tell: () => AlertHelper.showError(i18n.t('offers.deleteFailed')),
  });
}
