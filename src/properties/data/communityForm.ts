import { useQuery } from '@tanstack/react-query';
import type { TFunction } from 'i18next';
import { z } from 'zod';
import { isMapPosition, type MapPosition } from '@/components/map/position';
import { getData, mngmtHttp } from '@/core/http';
import { DEFAULT_STALE_TIME_5_MINUTES, STALE_TIME_1_MINUTE } from '@/core/query';
import type { CommunityOrBuildingRecord } from './communityOrBuilding';
import type { Named } from './propertiesList';
import { startsWithoutSpace } from './rules';
import type { UnitAmenity } from './unitDetails';

/** The platform offers one currency and one country. */
export type CommunityFormLookups = { currencies: Named[]; countries: Named[]; amenities: UnitAmenity[] };

export const usePropertyCountriesAndCurrencies = () =>
  useQuery({
    queryKey: ['PropertyCountriesAndCurrencies'],
    queryFn: () => getData<CommunityFormLookups>(mngmtHttp, '/rf/communities/create'),
    staleTime: DEFAULT_STALE_TIME_5_MINUTES,
  });

export const usePropertyCities = () =>
  useQuery({
    queryKey: ['PropertyCities'],
    queryFn: () => getData<Named[]>(mngmtHttp, '/rf/cities', { country_id: 1 }),
    staleTime: STALE_TIME_1_MINUTE,
  });

export const usePropertyDistricts = (cityId: number) =>
  useQuery({
    queryKey: ['PropertyDistricts', cityId],
    queryFn: () => getData<Named[]>(mngmtHttp, '/rf/districts', { city_id: cityId }),
    enabled: cityId !== 0,
  });

/** The values are what the platform is sent. */
export const AddCommunitySchema = (t: TFunction) =>
  z.object({
    name: z
      .string()
      .min(1, t('communityForm.communityNameRequired'))
      .max(20, t('communityForm.communityNameLength'))
      .regex(startsWithoutSpace, t('communityForm.communityNameSpace')),
    country_id: z.number(),
    currency_id: z.number(),
    city_id: z.number().min(1, t('communityForm.selectCity')),
    district_id: z.number().min(1, t('communityForm.selectDistrict')),
    map: z.custom<MapPosition | null>(isMapPosition, t('communityForm.locationErr')),
    images: z.array(z.number()),
    documents: z.array(z.number()),
    description: z.string(),
    amenities: z.array(z.number()),
  });

export type CommunityFormValues = z.infer<ReturnType<typeof AddCommunitySchema>>;

/** The ids of the files come from the fields that show them. */
export const communityDefaultValues = (community?: CommunityOrBuildingRecord): CommunityFormValues => ({
  name: community?.name ?? '',
  country_id: community?.country?.id ?? 0,
  currency_id: community?.currency?.id ?? 0,
  city_id: community?.city?.id ?? 0,
  district_id: community?.district?.id ?? 0,
  map: isMapPosition(community?.map) ? community.map : null,
  images: [],
  documents: [],
  description: community?.description ?? '',
  amenities: community?.amenities?.map(({ id }) => id) ?? [],
});
