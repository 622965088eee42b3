import { useQuery } from '@tanstack/react-query';
import type { Status } from '@/components/text/StatusBadge';
import { ApiLinks } from '@/core/apiLinks';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { getData, mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { joinNames } from '@/core/named';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import { KivoColors } from '@/core/theme/palette';
import { type Tone, tones } from '@/core/theme/tones';
import type { UnitAmenity } from '@/properties/data/unitDetails';
import { useIsMarketSignedIn } from './account';
import { marketQueryKeys } from './keys';

type Place = FromServer<{ name: string }>;

type CommunityHead = FromServer<{
  id: number;
  name: string;
  images: { url: string }[];
  city: Place;
  district: Place;
}>;

export type MarketCommunityListRecord = CommunityHead &
  FromServer<{
    no_unit: number;
    status: { id: number; name: string };
    /** How much of it is sold, or let. */
    listed_percentage: number;
    is_buy: number | string;
  }>;

export type MarketCommunityDetails = CommunityHead &
  FromServer<{
    no_listed_unit: number;
    map: { latitude: number; longitude: number };
    /** The member has registered interest in it. */
    is_fav: boolean | number;
    description: string;
    amenities: UnitAmenity[];
  }>;

export const CommunitySaleStatus = {
  COMING_SOON: 1,
  AVAILABLE: 2,
  FULL_SOLD: 3,
  FULL_RENT: 4,
  AVAILABLE_FOR_SALE: 5,
  AVAILABLE_FOR_RENT: 6,
} as const;

const statusColors: Record<number, Tone> = {
  [CommunitySaleStatus.AVAILABLE]: tones.success,
  [CommunitySaleStatus.FULL_SOLD]: { ...tones.secondary, color: KivoColors.kivo_secondary_main },
  [CommunitySaleStatus.FULL_RENT]: tones.secondary,
  [CommunitySaleStatus.AVAILABLE_FOR_SALE]: tones.success,
  [CommunitySaleStatus.AVAILABLE_FOR_RENT]: tones.success,
};

export const renderCommunitySaleStatusColors = (id?: Status['id']) =>
  statusColors[Number(id)] ?? tones.warning;

export const locationGenerator = (district?: Place | null, city?: Place | null) =>
  joinNames([city?.name, district?.name]) || '-';

type CommunitiesParams = { search?: string; status_id?: number; city_id?: number; district_id?: number[] };

export const useCommunitiesListData = ({ search, status_id, city_id, district_id }: CommunitiesParams) =>
  usePagedList<MarketCommunityListRecord>({
    queryKey: [marketQueryKeys.COMMUNITY_LIST, search, status_id, city_id, district_id],
    getPage: (page, signal) =>
      mngmtHttp.get(ApiLinks.market.communityList, {
        params: { is_paginate: 1, page, query: search || undefined, status_id, city_id, district_id },
        signal,
      }),
  });

const fetchCommunityDetails = (id: number) =>
  getData<MarketCommunityDetails>(mngmtHttp, pathTo('/marketplace/community', id));

export const useCommunityDetailsData = (id: number) =>
  useQuery({
    queryKey: [marketQueryKeys.COMMUNITY_DETAILS, id, useIsMarketSignedIn()],
    queryFn: () => fetchCommunityDetails(id),
    // The page stays where it is when its visitor signs in.
    placeholderData: (previous, query) => (query?.queryKey[1] === id ? previous : undefined),
    gcTime: GC_TIME_30_SECONDS,
  });

const registerCommunityInterest = (rf_community_id: number) =>
  mngmtHttp.post('/marketplace/favorites/communities', { rf_community_id });

export const useRegisterCommunityInterest = (communityId: number) =>
  useChange({
    send: () => registerCommunityInterest(communityId),
    refreshes: [[marketQueryKeys.COMMUNITY_DETAILS, communityId]],
  });
