import { useCallback } from 'react';
import { mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import type { FileRecord } from '@/data/fileRequests';
import type { MapPosition } from '@/data/position';
import type { UnitAmenity, UnitPart, UnitSpecification } from '@/properties/data/unitDetails';
import { useIsMarketSignedIn } from './account';
import { type UnitFilterValues, useUnitFilters } from './filters';
import { marketQueryKeys } from './keys';

type UnitHead = FromServer<{
  id: number;
  name: string;
  status: { value: number; description: string };
  building: { name: string };
  city: { name: string };
  district: { name: string };
  images: { url: string }[];
}>;

type Offer = { is_buy: number | string; amount_before_tax: number };

export type MarketUnitSummary = UnitHead &
  FromServer<{
    type: { id: number };
    unit_size: number | string;
    noOfBedrooms: number;
    is_fav: boolean | number;
    market: Offer & { selling_price: number; rental_price: number };
  }>;

export type MarketUnitDetails = UnitHead &
  FromServer<{
    description: string;
    year_built: string | number;
    specifications: UnitSpecification[];
    areas: UnitPart[];
    rooms: UnitPart[];
    amenitiesFeatures: UnitAmenity[];
    map: MapPosition;
    market: Offer & {
      /** Without one the unit can't be visited. */
      deposit: number;
      is_fav: boolean | number;
      /** Stands in for a missing description. */
      info: string;
      floor_plans: FileRecord[];
    };
  }>;

/** The values of a unit's `status`. */
export const MarketUnitStatus = { AVAILABLE: 1, TAKEN: 2, RESERVED: 3 } as const;

export const isForSale = (offer?: { is_buy?: number | string | null } | null) => Number(offer?.is_buy) === 1;

type UnitsParams = {
  communityID: number;
  search: string;
  isAvailable: boolean;
  filter: UnitFilterValues;
  bookingStatus?: number;
  isBuy?: number;
};

export function usePropertiesListData({ search, filter, ...asked }: UnitsParams) {
  const offered = useUnitFilters().data;
  const { priceRange, unitArea, numberOfBedrooms, unitType } = filter;
  const bounds = {
    ...(offered?.price_range && { min_price: priceRange.min, max_price: priceRange.max }),
    ...(offered?.area_range && { min_area: unitArea.min, max_area: unitArea.max }),
    ...(Boolean(offered?.number_of_bedrooms) && { no_bedrooms: numberOfBedrooms }),
  };
  const params = {
    query: search,
    community_id: asked.communityID,
    booking_status: asked.bookingStatus,
    is_buy: asked.isBuy,
    active: Number(asked.isAvailable),
    ...Object.fromEntries(Object.entries(bounds).filter(([, value]) => value)),
  };

  // The platform takes no parameter for the types. A row that doesn't name its type stays.
  const ofChosenTypes = useCallback(
    (units: MarketUnitSummary[]) =>
      units.filter(({ type }) => unitType.length === 0 || !type || unitType.includes(type.id)),
    [unitType],
  );

  return usePagedList({
    queryKey: [marketQueryKeys.PROPERTIES_LIST, search, params, useIsMarketSignedIn()],
    getPage: (page, signal) =>
      mngmtHttp.get('marketplace/units', { params: { is_paginate: 1, page, ...params }, signal }),
    select: ofChosenTypes,
    keepsRows: true,
    gcTime: GC_TIME_30_SECONDS,
  });
}
