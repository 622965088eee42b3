// This loads with the start, so it stays clear of all that the first screen doesn't need.
import { queryOptions, useQuery } from '@tanstack/react-query';
import { getData, mngmtHttp } from '@/core/http';
import type { UserRoles } from '@/core/permissions';
import { queryClient } from '@/core/query';
import type { UnitListItem } from '@/properties/data/propertiesList';
import { orNothing } from './orNothing';

const fetchUnits = () => orNothing(getData<UnitListItem[]>(mngmtHttp, 'rf/units'));

const unitsQuery = queryOptions({ queryKey: ['UnitsList', 1], queryFn: fetchUnits });

/** The first page of what the user owns or rents. */
export const useHomeUnitsData = () => useQuery(unitsQuery);

const residents: unknown[] = ['Owners', 'Tenants'] satisfies (typeof UserRoles)['Owner' | 'Tenant'][];

/** A resident's home shows nothing until they are there, so they are asked for while it is being drawn. */
export function askForHomeUnits(role?: string | null) {
  if (residents.includes(role)) void queryClient.prefetchQuery(unitsQuery);
}
