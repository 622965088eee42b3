/*
 * Loads paged lists of transactions for a lease or for a user, and `useDuesData` picks between the
 * two by scope. Both keys hold the search and the status, so each combination is cached as a list
 * of its own.
 */
import { usePagedList } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import { LeasesQueryKeys } from '@/properties/data/leaseKeys';
import { CONTACT_TRANSACTION_LIST } from './keys';
import type { TransactionRecord } from './transactions';

/** Whose dues: a lease's, else a contact's, else those of the signed-in user. */
export type DuesScope = { comeFrom?: string; leaseID?: number; userID?: number };

export const isOfLease = ({ comeFrom }: DuesScope) => comeFrom === 'LEASE_DETAILS';

type Narrowing = { search?: string; status?: number; enabled?: boolean };

/**
 * An empty search is left out of the request. The server gets it as `search` here, but as `query`
 * for a lease.
 */
export const useContactTransactionList = ({
  userID,
  search,
  status,
  enabled,
}: Narrowing & Pick<DuesScope, 'userID'>) =>
  usePagedList<TransactionRecord>({
    queryKey: [CONTACT_TRANSACTION_LIST, userID, search, status],
    path: '/rf/transactions',
    params: { is_paginate: 1, search: search || undefined, user_id: userID, status },
    gcTime: GC_TIME_30_SECONDS,
    enabled,
  });

export const useGetTransactionByLease = ({
  leaseID,
  search,
  status,
  type = 'lease',
  enabled,
}: Narrowing & Pick<DuesScope, 'leaseID'> & { type?: string }) =>
  usePagedList<TransactionRecord>({
    queryKey: [LeasesQueryKeys.TRANSACTION_BY_LEASE_LIST, leaseID, search, status, type],
    path: 'rf/transactions',
    params: { is_paginate: 1, query: search || undefined, rf_lease_id: leaseID, status, type },
    gcTime: GC_TIME_30_SECONDS,
    enabled,
  });

/**
 * Both hooks run on each render, because React needs the same hooks in the same order. At most one
 * is enabled, so the other sends nothing. The result returned is that of the scope, even while
 * `enabled` is false.
 */
export function useDuesData({ enabled = true, ...asked }: DuesScope & Narrowing) {
  const ofLease = useGetTransactionByLease({ ...asked, enabled: enabled && isOfLease(asked) });
  const ofContact = useContactTransactionList({ ...asked, enabled: enabled && !isOfLease(asked) });
  return isOfLease(asked) ? ofLease : ofContact;
}
