import type { ParseKeys, TFunction } from 'i18next';
import { type CancelReason, OTHER_REASON_ID } from '@/data/cancelReasons';

const reasons =
  (...keys: ParseKeys[]) =>
  (t: TFunction): CancelReason[] => [
    ...keys.map((key, index) => ({ id: index + 1, name: t(key) })),
    { id: OTHER_REASON_ID, name: t('requests.other') },
  ];

export const RequestCancelTypes = reasons(
  'requests.tenantNotAvailable',
  'requests.incorrectRequestInformation',
  'requests.cancelUponTenantRequest',
  'requests.iamNotAvailable',
);

export const RequestCancelTypesForTenant = reasons('requests.iamNotAvailable');

export const ManagerRequestsCancelTypes = reasons(
  'requests.tenantNotAvailable',
  'requests.incorrectRequestInformation',
);
