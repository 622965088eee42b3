import { skipToken, useQuery } from '@tanstack/react-query';
import type { ParseKeys } from 'i18next';
import { ApiLinks } from '@/core/apiLinks';
import { getData, mngmtHttp } from '@/core/http';
import { STALE_TIME_1_MINUTE } from '@/core/query';
import type { FromServer } from '@/core/records';
import { marketQueryKeys } from './keys';

export type MarketStatusOption = FromServer<{ id: number; name: string; name_ar: string; name_en: string }>;
export type CityDistrictOption = FromServer<{ id: number; name: string }>;

export type CommunityFiltersRecord = FromServer<{
  marketplace_status: MarketStatusOption[];
  cities: CityDistrictOption[];
}>;

/** Each field that holds a value offers a section of the form. Its bounds limit nothing. */
export type MarketUnitFilters = FromServer<{
  unit_types: { id: number; name: string; title: string }[];
  price_range: { min_price: number; max_price: number };
  area_range: { min_area: number; max_area: number };
  number_of_bedrooms: unknown;
}>;

const catalogue = { staleTime: Number.POSITIVE_INFINITY, gcTime: STALE_TIME_1_MINUTE };

export const communityFiltersAPI = {
  getFilters: () => getData<CommunityFiltersRecord>(mngmtHttp, ApiLinks.market.communityFilters),
};

export const districtFiltersAPI = {
  getDistricts: (city_id: number) =>
    getData<CityDistrictOption[]>(mngmtHttp, '/marketplace/districts', { city_id }),
};

export const useCommunityFilters = () =>
  useQuery({
    queryKey: [marketQueryKeys.COMMUNITY_FILTERS],
    queryFn: communityFiltersAPI.getFilters,
    ...catalogue,
  });

export const useDistrictFilters = (cityId: number | null) =>
  useQuery({
    queryKey: [marketQueryKeys.DISTRICT_FILTERS, cityId],
    queryFn: cityId === null ? skipToken : () => districtFiltersAPI.getDistricts(cityId),
  });

export const useUnitFilters = () =>
  useQuery({
    queryKey: [marketQueryKeys.UNIT_FILTERS],
    queryFn: () => getData<MarketUnitFilters>(mngmtHttp, '/marketplace/units/get-filters'),
    ...catalogue,
  });

/** The ends as they were typed. */
export type Range = { min: string; max: string };

export type UnitFilterValues = {
  unitType: (number | string)[];
  priceRange: Range;
  unitArea: Range;
  numberOfBedrooms: number;
};

export const noUnitFilter: UnitFilterValues = {
  unitType: [],
  priceRange: { min: '', max: '' },
  unitArea: { min: '', max: '' },
  numberOfBedrooms: 0,
};

type Message = ParseKeys<'market'>;
type EndMessages = [decimals: Message, negative: Message, zero?: Message];

const priceMessages: EndMessages = ['priceDecimalError', 'priceNegativeError', 'priceZeroError'];

const rangeMessages: Record<
  'priceRange' | 'unitArea',
  Record<keyof Range, EndMessages> & { order: Message }
> = {
  priceRange: { min: priceMessages, max: priceMessages, order: 'priceMinMaxError' },
  unitArea: {
    min: ['areaMinDecimalError', 'areaMinNegativeError'],
    max: ['areaMaxDecimalError', 'areaMaxNegativeError', 'areaMaxZeroError'],
    order: 'areaMinMaxError',
  },
};

const hasValidDecimalPlaces = (text: string) => /^[^.]*(\.[^.]{0,2})?$/.test(text);

function faultOfEnd(text: string, [decimals, negative, zero]: EndMessages) {
  if (!hasValidDecimalPlaces(text)) return decimals;
  if (Number.parseFloat(text) < 0) return negative;
  if (Number.parseFloat(text) === 0) return zero;
}

function faultOfRange({ min, max }: Range, messages: typeof rangeMessages.priceRange) {
  const [low, high] = [Number.parseFloat(min), Number.parseFloat(max)];
  if (low && high && low > high) return messages.order;
  return faultOfEnd(max, messages.max) ?? faultOfEnd(min, messages.min);
}

/** The key of what is wrong with each range, if anything is. */
export const validateForm = ({ priceRange, unitArea }: UnitFilterValues) => ({
  priceRange: faultOfRange(priceRange, rangeMessages.priceRange),
  unitArea: faultOfRange(unitArea, rangeMessages.unitArea),
});
