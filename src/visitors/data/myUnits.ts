import type { UnitFields } from '@/components/pickers/UnitCard';
import { usePagedList } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';

type MyUnit = Pick<UnitFields, 'photos' | 'category' | 'type'> &
  FromServer<{ id: number; name: string; community: { name: string }; building: { name: string } }>;

const asOptions = (units: MyUnit[]) =>
  units.map(({ id, name, photos, category, type, community, building }) => ({
    id,
    name,
    photos,
    category,
    type,
    community_name: community?.name,
    building_name: building?.name,
  }));

/** The user's own units, as a drop-down with unit cards shows them. */
export const useGetMyUnits = () =>
  usePagedList({
    queryKey: ['MyUnitsLiteList'],
    path: 'rf/units',
    select: asOptions,
    gcTime: GC_TIME_30_SECONDS,
  });
