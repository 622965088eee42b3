/*
 * Reads what needs a manager's attention: the counts for the dashboard's tiles, and the lists of
 * overdue receipts and expiring leases behind them. The counts are one plain query whose failure
 * turns into null, while the lists are paged and searched on the server. The search text is part
 * of each list's key, so a new text is a new query.
 */
import { useQuery } from '@tanstack/react-query';
import type { TransactionRecord } from '@/accounting/data/transactions';
import { getData, mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import type { FromServer } from '@/core/records';
import { orNothing } from './orNothing';

export type RequiresAttentionCounts = FromServer<{
  requests_approval: number | string;
  pending_complaints: number | string;
  overdue_recipes: number | string;
}>;

const countsPath = '/dashboard/requires-attention?complaints_status=1&expiring_lease_type=4&overdue_search=1';

export const useRequiresAttentionData = () =>
  useQuery({
    queryKey: ['requiresAttentionQuery'],
    // A failure arrives as null data and not as a query error. Readers tell the cases apart by
    // that: undefined is still loading, null has failed.
    queryFn: () => orNothing(getData<RequiresAttentionCounts>(mngmtHttp, countsPath)),
  });

/** How long both lists wait after the last keystroke. */
export const searchPauseMs = 1000;

export const useOverdueReceiptsData = (search: string) =>
  usePagedList<TransactionRecord>({
    queryKey: ['overdueReceipts', search],
    path: '/dashboard/require-attentions/overdueRecipes',
    params: { search },
    keepsRows: true,
    gcTime: 0,
  });

export type ExpiringLeaseRecord = FromServer<{
  id: number;
  unit: { id: number };
  renewal_status: boolean | number | string;
  building: { name: string };
  community: { name: string };
  start_date: string;
  end_date: string;
  remain_days: number;
  tenant: { full_phone_number: string };
}>;

/** By the days that are left: up to 30, up to 60, up to 90. */
const expiries = {
  1: { key: 'ExpiredLeases', title: 'ExpiringLeases.expiredLeases' },
  2: { key: 'ExpiringLeasesIn31Days', title: 'ExpiringLeases.expiringWithin31to60' },
  3: { key: 'ExpiringLeasesIn61Days', title: 'ExpiringLeases.expiringWithin61to90' },
} as const;

/**
 * The type picks the query key and title here and also goes to the server, which does the sorting
 * by days. The title is a translation key, so the screen has to translate it.
 */
export function useExpiringLeasesSection(type: keyof typeof expiries, search: string) {
  const { key, title } = expiries[type];
  const list = usePagedList<ExpiringLeaseRecord>({
    queryKey: [key, search],
    path: '/dashboard/require-attentions/expiringLeases',
    params: { type, search },
    gcTime: 0,
  });
  return { title, list };
}
