import { usePagedList } from '@/core/lists';
import { STALE_TIME_1_MINUTE } from '@/core/query';
import type { FromServer } from '@/core/records';
import { PropertiesDefaultSortObj, PropertiesTypes, type SortOption } from '@/data/catalogs';
import type { FileRecord } from '@/data/fileRequests';
import type { MapPosition } from '@/data/position';

export type PropertiesKind = (typeof PropertiesTypes)[keyof typeof PropertiesTypes];

/** The first elements of the cache keys of this room; a save makes all keys stale that begin with them. */
export const PropertiesQueryKeys = {
  PROPERTIES_LIST: 'PropertiesList',
  UNIT_INPUTS: 'UnitInputs',
  UNIT_DETAILS: 'UnitDetails',
  COMMUNITY_OR_BUILDING: 'CommunityOrBuildingsDetails',
} as const;

/** The details of a unit, community or building, which all show files. */
export const detailsKeys = [[PropertiesQueryKeys.UNIT_DETAILS], [PropertiesQueryKeys.COMMUNITY_OR_BUILDING]];

export type Named = FromServer<{ id: number; name: string }>;

export type UnitStatusRecord = Named &
  FromServer<{
    value: number;
    created_at: string;
    priority: number;
  }>;

/** A unit in the platform's list. */
export type UnitListItem = FromServer<{
  id: number;
  name: string;
  category: Named;
  type: Named;
  rf_community: Named;
  rf_building: Named;
  owner: object;
  tenant: object;
  status: UnitStatusRecord;
  photos: FileRecord[];
}>;

/** A community or a building in the platform's list. */
export type PropertyListItem = FromServer<{
  id: number;
  name: string;
  city: Named;
  /** Of a building. */
  community: Named;
  district: Named;
  buildings_count: number;
  units_count: number;
  images: FileRecord[];
  map: MapPosition | string;
}>;

export type UnitListRecord = ReturnType<typeof toUnit>;
export type PropertyListRecord = ReturnType<typeof toProperty>;

const toUnit = ({ id, name, owner, tenant, photos, status, ...unit }: UnitListItem) => ({
  id,
  name,
  category_id: unit.category?.id,
  category_name: unit.category?.name,
  type_id: unit.type?.id,
  type_name: unit.type?.name,
  community_id: unit.rf_community?.id,
  community_name: unit.rf_community?.name,
  building_id: unit.rf_building?.id ?? null,
  building_name: unit.rf_building?.name ?? null,
  owner,
  tenant,
  status_id: status?.id,
  status_name: status?.name,
  status_created_at: status?.created_at,
  status_priority: status?.priority,
  photos,
  status,
});

const toProperty = ({ id, name, city, community, district, map, ...property }: PropertyListItem) => ({
  id,
  name,
  city_id: city?.id,
  city_name: city?.name,
  community_id: community?.id,
  community_name: community?.name,
  district_id: district?.id,
  district_name: district?.name,
  buildings_count: property.buildings_count,
  units_count: property.units_count,
  images: property.images,
  map: positionIn(map),
});

/** The platform sends a position as a record or as its JSON text. */
function positionIn(map: PropertyListItem['map']): FromServer<MapPosition> {
  const { latitude, longitude, latitudeDelta, longitudeDelta, ...place }: FromServer<MapPosition> =
    (typeof map === 'string' ? parsed(map) : map) ?? {};
  const { formattedAddress, districtName, mapsLink, place_id } = place;
  const region = { latitude, longitude, latitudeDelta, longitudeDelta };
  return { ...region, formattedAddress, districtName, mapsLink, place_id };
}

function parsed(text: string): FromServer<MapPosition> | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

export const TransformUnits = (list?: UnitListItem[]) => list?.map(toUnit);
export const TransformPropertyList = (list?: PropertyListItem[]) => list?.map(toProperty);

const { PROPERTIES_LIST } = PropertiesQueryKeys;

type Rows = { units: UnitListRecord; communities: PropertyListRecord; buildings: PropertyListRecord };

export type PropertiesListOptions<Kind extends PropertiesKind> = {
  /** Without it nothing is asked for. */
  type?: Kind;
  search?: string;
  communityID?: number;
  buildingID?: number;
  /** Ids of `UnitStatus`. */
  status?: number[];
  categories?: number[];
} & Partial<Pick<SortOption, 'sortBy' | 'sortDirection'>>;

/** Every list of communities, buildings or units, page by page. */
export function usePropertiesList<Kind extends PropertiesKind>({
  type,
  search,
  communityID,
  buildingID,
  sortBy = PropertiesDefaultSortObj.sortBy,
  sortDirection = PropertiesDefaultSortObj.sortDirection,
  status,
  categories,
}: PropertiesListOptions<Kind>) {
  const order = { sortBy, sortDirection, status, categories };
  const transform = type === PropertiesTypes.UNITS ? TransformUnits : TransformPropertyList;
  const list = usePagedList({
    queryKey: [PROPERTIES_LIST, type, search || undefined, communityID, buildingID, order],
    path: `/rf/${type}/`,
    params: { is_paginate: 1, search, rf_community_id: communityID, rf_building_id: buildingID, ...order },
    select: transform as (items: (UnitListItem & PropertyListItem)[]) => Rows[Kind][],
    enabled: type !== undefined,
    staleTime: STALE_TIME_1_MINUTE,
  });
  return { ...list, totalItems: list.total };
}
