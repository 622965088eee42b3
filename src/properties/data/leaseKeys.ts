/** The first elements of the cache keys of leases. Contacts and accounting change leases too, so they stand here. */
export const LeasesQueryKeys = {
  LEASES_LIST: 'leases_list',
  LEASE_DETAILS: 'lease_details',
  SUB_LEASES_LIST: 'sub_leases_list',
  TRANSACTION_BY_LEASE_LIST: 'TransactionByLeaseList',
} as const;
