import { useQuery } from '@tanstack/react-query';
import { getData, mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { STALE_TIME_1_MINUTE } from '@/core/query';
import type { FromServer } from '@/core/records';

export type PayerRecord = FromServer<{
  id: number;
  name: string;
  /** A word of `contacts.roles`. */
  role: string;
  units: { id: number; name: string; active_lease: { start_date: string; end_date: string } }[];
}>;

const path = '/rf/contacts/tenant-and-owner';

const withUnits = (payers: PayerRecord[]) => payers.filter(payer => payer?.units?.length);

export const usePayersList = () =>
  useQuery({
    queryKey: ['PayersList'],
    queryFn: async () => withUnits(await getData<PayerRecord[]>(mngmtHttp, path)),
    staleTime: STALE_TIME_1_MINUTE,
  });

export const useAllPayersData = (search: string) =>
  usePagedList<PayerRecord>({
    queryKey: ['allPayers', search],
    path,
    params: { search: search || undefined },
    select: withUnits,
  });
