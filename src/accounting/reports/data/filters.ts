/*
 * Supplies what the report screens narrow a report by. The picked records stay whole on the
 * screens, so that their names can be shown, and become bare ids through `idsOf` only when an
 * address is built. The two queries read statuses and contacts from the server, and the contact
 * query reads again for each new search text.
 */
import { useQuery } from '@tanstack/react-query';
import { getData, mngmtHttp } from '@/core/http';
import { UserRoles } from '@/core/permissions';
import { GC_TIME_30_SECONDS } from '@/core/query';
import { IS_RTL } from '@/core/theme/scale';
import type { ContactSummary } from '@/data/contacts';
import type { Named } from '@/properties/data/propertiesList';

export const idsOf = (records: readonly Named[]) => records.map(({ id }) => id);

/** Takes the record out of those that are picked, or puts it at their end. */
export const toggled = <Picked extends Named>(picked: Picked[], record: Picked) =>
  idsOf(picked).includes(record.id) ? picked.filter(({ id }) => id !== record.id) : [...picked, record];

/**
 * "All" has no value on purpose: undefined leaves priority out of the address, while the 0 of
 * "Low" is sent.
 */
export const priorityData: { name: string; value?: number }[] = [
  { name: IS_RTL ? 'مرتفعة' : 'High', value: 1 },
  { name: IS_RTL ? 'منخفضة' : 'Low', value: 0 },
  { name: IS_RTL ? 'الكل' : 'All' },
];

export const useRequestStatusList = () =>
  useQuery({
    queryKey: ['RequestStatusList'],
    queryFn: () => getData<Named[]>(mngmtHttp, '/rf/requests/statuses'),
    gcTime: GC_TIME_30_SECONDS,
  });

/**
 * Only these three roles have a list path; `ContactKind` follows from the keys.
 */
const contactLists = {
  [UserRoles.Tenant]: 'tenants',
  [UserRoles.Owner]: 'owners',
  [UserRoles.serviceProfessional]: 'professionals',
};

export type ContactKind = keyof typeof contactLists;

export const useContactNamesByType = ({ type, search }: { type: ContactKind; search: string }) =>
  useQuery({
    queryKey: ['ContactNamesByType', contactLists[type], search],
    queryFn: () => getData<ContactSummary[]>(mngmtHttp, `/rf/${contactLists[type]}`, { query: search }),
  });
