import type { QueryKey } from '@tanstack/react-query';
import { LeasesQueryKeys } from '@/properties/data/leaseKeys';

export const AccountingQueryKeys = {
  CONTACTS: 'CONTACTS',
  CONTACTS_LITE_LIST: 'CONTACTS_LITE_LIST',
  TRANSACTION_CU_PROPERTIES: 'TRANSACTION_CU_PROPERIES',
  TRANSACTION_CU_USERS: 'TRANSACTION_CU_USERS',
  TRANSACTIONS: 'TRANSACTIONS',
  PAYMENT: 'PAYMENT',
} as const;

export const CONTACT_TRANSACTION_LIST = 'ContactTransactionList';

/** In the order of the accounting tab's filters. */
export const graphKeys = ['AllTransactions', 'MoneyInTransactions', 'MoneyOutTransactions'] as const;

/** All that shows a sum or a status, and so follows a new transaction or payment. */
export const moneyKeys: QueryKey[] = [
  AccountingQueryKeys.TRANSACTIONS,
  AccountingQueryKeys.PAYMENT,
  CONTACT_TRANSACTION_LIST,
  LeasesQueryKeys.TRANSACTION_BY_LEASE_LIST,
  LeasesQueryKeys.LEASE_DETAILS,
  ...graphKeys,
].map(name => [name]);
