import { useQuery } from '@tanstack/react-query';
import type { TFunction } from 'i18next';
import { z } from 'zod';
import { getData, mngmtHttp } from '@/core/http';
import { DEFAULT_STALE_TIME_5_MINUTES, STALE_TIME_1_MINUTE } from '@/core/query';
import type { FromServer } from '@/core/records';
import { type HeldFile, idsOf } from '@/data/heldFiles';
import { isMapPosition, type MapPosition } from '@/data/position';
import type { CommunityOrBuildingRecord } from './communityOrBuilding';
import type { Named } from './propertiesList';
import { startsWithoutSpace } from './rules';
import type { UnitAmenity } from './unitDetails';

/** The platform offers one currency and one country. */
export type CommunityFormLookups = FromServer<{
  currencies: Named[];
  countries: Named[];
  amenities: UnitAmenity[];
}>;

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

export const AddCommunitySchema = (t: TFunction) =>
  z.object({
    name: z
      .string()
      .min(1, t('communityForm.communityNameRequired'))
      .max(20, t('communityForm.communityNameLength'))
      .regex(startsWithoutSpace, t('communityForm.communityNameSpace')),
    city_id: z.number().min(1, t('communityForm.selectCity')),
    district_id: z.number().min(1, t('communityForm.selectDistrict')),
    map: z.custom<MapPosition | null>(isMapPosition, t('communityForm.locationErr')),
    images: z.custom<HeldFile[]>(),
    documents: z.custom<HeldFile[]>(),
    description: z.string(),
    amenities: z.array(z.number()),
  });

export type CommunityFormValues = z.infer<ReturnType<typeof AddCommunitySchema>>;

export const communityDefaultValues = (community?: CommunityOrBuildingRecord): CommunityFormValues => ({
  name: community?.name ?? '',
  city_id: community?.city?.id ?? 0,
  district_id: community?.district?.id ?? 0,
  map: isMapPosition(community?.map) ? community.map : null,
  images: community?.images ?? [],
  documents: community?.documents ?? [],
  description: community?.description ?? '',
  amenities: community?.amenities?.map(({ id }) => id) ?? [],
});

/** What the platform stores of a community. Nobody chooses its country and its currency. */
export const communityBody = (values: CommunityFormValues, country?: Named, currency?: Named) => ({
  ...values,
  country_id: country?.id,
  currency_id: currency?.id,
  images: idsOf(values.images),
  documents: idsOf(values.documents),
});
