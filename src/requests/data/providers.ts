import { useQuery } from '@tanstack/react-query';
import { pathTo } from '@/core/client';
import { getData, mngmtHttp } from '@/core/http';
import type { FromServer } from '@/core/records';

export type ProviderRecord = FromServer<{ id: number; name: string; image: string; price: number | string }>;

export type ProviderServiceRecord = FromServer<{
  id: number;
  name: string;
  description: string;
  price: number | string;
  discount: { percentage: number | string };
}>;

const companies = 'rf/users/requests/companies';

/** The outside companies that offer a type of service. */
export const useGetServiceProvidersListData = (type_id: number) =>
  useQuery({
    queryKey: ['ServiceCompaniesList', type_id],
    queryFn: () => getData<ProviderRecord[]>(mngmtHttp, companies, { type_id }),
    gcTime: 0,
  });

export const useGetServiceProvidersServicesData = (typeID: number, companyID?: number) =>
  useQuery({
    queryKey: ['ServiceCompaniesServices', typeID, companyID],
    queryFn: () =>
      getData<ProviderServiceRecord[]>(mngmtHttp, pathTo(companies, companyID ?? '', 'service', typeID)),
    enabled: Boolean(companyID),
    gcTime: 0,
  });

/** The last digits of a fraction are the machine's, not the price's. */
export function discountedPriceOf({ price, discount }: ProviderServiceRecord) {
  const [whole, percentage] = [Number(price) || 0, Number(discount?.percentage) || 0];
  return Number((whole - (whole * percentage) / 100).toPrecision(12));
}
