import { useQuery } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { getData, mngmtHttp } from '@/core/http';
import { orMaybeSaved } from '@/core/lostSaves';
import { STALE_TIME_1_MINUTE } from '@/core/query';
import type { FromServer } from '@/core/records';
import type { FileRecord } from '@/data/fileRequests';
import type { MapPosition } from '@/data/position';
import { i18n } from '@/localization/i18n';
import { detailsKeys, type Named, PropertiesQueryKeys } from './propertiesList';
import type { PropertyDocument, UnitAmenity } from './unitDetails';

export type CommunityOrBuildingKind = 'communities' | 'buildings';

export type CommunityOrBuildingRecord = FromServer<{
  id: number;
  name: string;
  images: FileRecord[];
  documents: PropertyDocument[];
  amenities: UnitAmenity[];
  map: MapPosition;
  city: Named;
  district: Named;

  // Of a community.
  description: string;
  buildings_count: number;
  units_count: number;
  currency: Named;
  country: Named;

  // Of a building.
  community: Named;
  /** How many there are. */
  units: number;
  no_floors: number;
  year_build: number;
}>;

export const useCommunityOrBuildingsDetails = (type: CommunityOrBuildingKind, ID: number) =>
  useQuery({
    queryKey: [PropertiesQueryKeys.COMMUNITY_OR_BUILDING, type, ID],
    queryFn: () => getData<CommunityOrBuildingRecord>(mngmtHttp, pathTo('/rf', type, ID)),
    staleTime: STALE_TIME_1_MINUTE,
  });

/** Stores a new community or building, or with an id the changes of an old one. */
export function useSaveCommunityOrBuilding(type: CommunityOrBuildingKind, id?: number) {
  const { PROPERTIES_LIST, UNIT_INPUTS } = PropertiesQueryKeys;
  const texts = type === 'communities' ? 'communityForm' : 'buildingForm';
  const isNew = id === undefined;
  return useChange({
    send: ({ body }: { body: object }) =>
      isNew ? mngmtHttp.post(pathTo('/rf', type), body) : mngmtHttp.put(pathTo('/rf', type, id), body),
    // The form for a unit offers the communities, and details name what they stand in, or count what they hold.
    refreshes: [[UNIT_INPUTS], ...detailsKeys, ...(isNew ? [] : [[PROPERTIES_LIST]])],
    restarts: isNew ? [[PROPERTIES_LIST]] : [],
    success: i18n.t(isNew ? `${texts}.createSuccess` : `${texts}.updateSuccess`),
    tell: isNew ? orMaybeSaved() : undefined,
  });
}
