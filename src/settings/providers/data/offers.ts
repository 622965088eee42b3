import { useQuery } from '@tanstack/react-query';
import { pathTo } from '@/core/client';
import { useFlip } from '@/core/flip';
import { getData, http } from '@/core/http';
import { putInCache } from '@/core/lists';
import type { FromServer } from '@/core/records';

export const offerStatuses = ['active', 'deactive', 'expired'] as const;
export type OfferStatus = (typeof offerStatuses)[number];

export type ServiceProviderOfferRecord = FromServer<{
  id: number;
  title: string;
  description: string;
  image: string;
  end_at: string;
  status: OfferStatus;
  company: { id: number; name: string; image_path: string };
}>;

type OfferPage = FromServer<{ list: ServiceProviderOfferRecord[]; paginator: { total: number } }>;

const path = 'api/serviceprovider/offers';
const lists = ['getAllOffers'];
const details = ['useOfferById'];

const offers = <Answer>(params: object) => ({
  queryKey: [...lists, params],
  queryFn: () => getData<Answer>(http, path, params, { isSilent: true }),
});

export const useGetAllOffers = (company_id: number) =>
  useQuery(offers<ServiceProviderOfferRecord[]>({ company_id }));

/** The first page of them, and how many there are. */
export const useFirstOffers = (company_id: number) =>
  useQuery(offers<OfferPage>({ company_id, is_paginate: 1 }));

const getOffer = (id: number) =>
  getData<ServiceProviderOfferRecord>(http, pathTo(path, id), {}, { isSilent: true });

export const useOfferById = (id: number) =>
  useQuery({
    queryKey: [...details, id],
    queryFn: () => getOffer(id),
  });

export function useActivateOrDeactivateOffer() {
  const change = useFlip({
    isOn: async ({ offer_id }: { company_id: number; offer_id: number }) =>
      (await getOffer(offer_id)).status === 'active',
    send: ({ company_id, offer_id }) => http.post(`/${path}/change-status`, { company_id, offer_id }),
    refreshes: [details, lists],
    onSuccess: (_answer, { offer_id: id, to }) => {
      const status = to ? 'active' : 'deactive';
      putInCache([details, lists], { id, status });
    },
  });
  return {
    ...change,
    /** Where the user is putting it, else as the offer says. */
    statusOf: (stored: OfferStatus): OfferStatus =>
      stored === 'expired' ? stored : change.position(stored === 'active') ? 'active' : 'deactive',
  };
}
