import { queryOptions, useQuery } from '@tanstack/react-query';
import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { tellAsError } from '@/core/errors';
import { getData, mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import type { FromServer } from '@/core/records';
import { searchFor } from '@/core/searchFor';
import { i18n } from '@/localization/i18n';
import { AccountingQueryKeys } from './keys';

export type TransactionRecord = FromServer<{
  id: number;
  /** The status: 1 paid, 2 outstanding, 3 overdue. */
  type: { id: number; name: string };
  category: { id: number | string; name: string };
  /** Negative for most of what the company pays, as is `left`. */
  amount: number;
  amount_fmt: string;
  paid: number;
  left: number;
  left_fmt: string;
  due_on: string;
  created_at: string;
  assignee: string;
  assignee_id: number;
  unit: { name: string };
  lease_number: string;
  rental_amount: number;
  tax_amount: number;
  additional_fees: { service_name: string; amount: number }[];
  additional_fees_amount: number;
  is_old: number | string;
  payments: { paid_at: string }[];
}>;

type ColorsByStatus = Record<number, string | undefined>;

export const TRANSACTION_STATUS_COLORS: ColorsByStatus = { 1: '#EDFAF4', 2: '#FCEDC7', 3: '#FFE5E5' };
export const TRANSACTION_STATUS_TEXT_COLORS: ColorsByStatus = { 1: '#0A9458', 2: '#8A6A16', 3: '#812222' };

export const isPaid = ({ type }: TransactionRecord) => Number(type?.id) === 1;
export const isOld = ({ is_old }: TransactionRecord) => Number(is_old) === 1;
export const isPayable = ({ amount, paid }: TransactionRecord) => Number(amount) - Number(paid ?? 0) > 0;

export const lastPaidAt = ({ payments }: TransactionRecord) =>
  payments
    ?.flatMap(({ paid_at }) => paid_at ?? [])
    .sort()
    .at(-1);

export const holds = ({ category, due_on, created_at, assignee }: TransactionRecord, search: string) =>
  searchFor(search)(category?.name, due_on, created_at, assignee);

const filterTypes = ['all', 'money_in', 'money_out'] as const;

/** All transactions, money in, money out. */
export type TransactionFilter = 0 | 1 | 2;

export const useTransactionsListData = (filter: TransactionFilter, search: string, keepsRows: boolean) =>
  usePagedList<TransactionRecord>({
    queryKey: [AccountingQueryKeys.TRANSACTIONS, search, filterTypes[filter]],
    path: '/transactions',
    params: { filter_type: filterTypes[filter], search: search || undefined, sort_dir: 'latest' },
    keepsRows,
  });

export const transactionKey = (id: number | string) => [AccountingQueryKeys.TRANSACTIONS, { id }];

const transactionQuery = (id: number | string) =>
  queryOptions({
    queryKey: transactionKey(id),
    queryFn: () => getData<TransactionRecord>(mngmtHttp, pathTo('/transactions', id)),
  });

export const useTransactionData = (id: number | string) => useQuery(transactionQuery(id));

/** One that a screen has just read, as it stands now. */
export const useLatestTransaction = (read: TransactionRecord) =>
  useQuery({ ...transactionQuery(read.id), refetchOnMount: false }).data ?? read;

export const useTransactionHistoryData = (contact: number) =>
  usePagedList<TransactionRecord>({
    queryKey: [AccountingQueryKeys.TRANSACTIONS, contact],
    path: pathTo('/contacts', contact, 'transactions'),
  });

export const useSendReminder = () =>
  useChange({
    send: ({ id }: { id: number }) =>
      mngmtHttp.post<{ message?: string | null } | null>('/contacts/send-reminder', {
        transaction_id: id,
        method_type: 'notification',
      }),
    // It may have been paid meanwhile.
    contested: [[AccountingQueryKeys.TRANSACTIONS]],
    onSuccess: ({ data }) => AlertHelper.showMessage('success', i18n.t('common.success'), data?.message),
    tell: tellAsError,
    coversScreen: true,
  });
