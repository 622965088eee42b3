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

const withUnits = (payers: PayerRecord[]) => payers.filter(payer => payer?.units?.length);

const usePayers = (name: string, search: string, staleTime?: number) =>
  usePagedList<PayerRecord>({
    queryKey: [name, search],
    path: '/rf/contacts/tenant-and-owner',
    params: { search: search || undefined },
    select: withUnits,
    staleTime,
  });

export const usePayersList = (search: string) => usePayers('PayersList', search, STALE_TIME_1_MINUTE);
export const useAllPayersData = (search: string) => usePayers('allPayers', search);
