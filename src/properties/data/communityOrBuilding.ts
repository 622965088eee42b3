import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import type { MapPosition } from '@/components/map/position';
import type { FileRecord } from '@/components/media/fileRequests';
import { AlertHelper } from '@/core/alerts';
import { mapErrors } from '@/core/errors';
import { getData, mngmtHttp } from '@/core/http';
import { STALE_TIME_1_MINUTE } from '@/core/query';
import { i18n } from '@/localization/i18n';
import { type Named, PropertiesQueryKeys, refreshPropertiesLists } from './propertiesList';
import type { PropertyDocument, UnitAmenity } from './unitDetails';

export type CommunityOrBuildingKind = 'communities' | 'buildings';

export type CommunityOrBuildingRecord = {
  id: number;
  name?: string | null;
  images?: FileRecord[] | null;
  documents?: PropertyDocument[] | null;
  amenities?: UnitAmenity[] | null;
  map?: MapPosition | null;
  city?: Named | null;
  district?: Named | null;

  // Of a community.
  description?: string | null;
  buildings_count?: number | null;
  units_count?: number | null;
  currency?: Named | null;
  country?: Named | null;

  // Of a building.
  community?: Named | null;
  /** How many there are. */
  units?: number | null;
  no_floors?: number | null;
  year_build?: number | null;
};

export const useCommunityOrBuildingsDetails = (type: CommunityOrBuildingKind, ID: number) =>
  useQuery({
    queryKey: [PropertiesQueryKeys.COMMUNITY_OR_BUILDING, type, ID],
    queryFn: () => getData<CommunityOrBuildingRecord>(mngmtHttp, `/rf/${type}/${ID}`),
    staleTime: STALE_TIME_1_MINUTE,
  });

/** Stores a new community or building, or with an id the changes of an old one. */
export function useSaveCommunityOrBuilding(type: CommunityOrBuildingKind, id?: number) {
  const cache = useQueryClient();
  const texts = type === 'communities' ? 'communityForm' : 'buildingForm';
  return useMutation({
    mutationFn: (body: object) =>
      id === undefined ? mngmtHttp.post(`/rf/${type}`, body) : mngmtHttp.put(`/rf/${type}/${id}`, body),
    onSuccess: () => {
      const { COMMUNITY_OR_BUILDING, UNIT_INPUTS } = PropertiesQueryKeys;
      if (id !== undefined) void cache.invalidateQueries({ queryKey: [COMMUNITY_OR_BUILDING] });
      refreshPropertiesLists(cache, id === undefined);
      // The form for a unit offers the communities.
      void cache.invalidateQueries({ queryKey: [UNIT_INPUTS] });
      AlertHelper.showMessage(
        'success',
        i18n.t(id === undefined ? `${texts}.createSuccess` : `${texts}.updateSuccess`),
      );
    },
    onError: mapErrors,
  });
}
