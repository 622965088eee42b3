// What is kept in the store: the search's result, the unit on its page, and the neighbourhoods.
import { createAsyncThunk } from '@reduxjs/toolkit';
import { isAxiosError } from 'axios';
import { pathTo } from '@/core/client';
import { type ApiEnvelope, mngmtHttp } from '@/core/http';
import { axiosAPI } from '@/core/marketHttp';
import type { FromServer } from '@/core/records';
import type { RootState } from '@/core/store/store';
import type { MarketUnitDetails, MarketUnitSummary } from './units';

export type NeighbourhoodRecord = FromServer<{ id: number; name: string; images: { url: string }[] }>;

type UnitsPage = FromServer<{
  list: MarketUnitSummary[];
  paginator: { current_page: number; last_page: number; total: number };
}>;

type Choice = { id: number; name: string };

export type MarketPropertyFilters = FromServer<
  Record<'area' | 'budget', { min: number; max: number }> & Record<keyof typeof offsets, Choice[]>
>;

export const selectPropertiesList = (state: RootState): UnitsPage => state.propertySlice.data;
export const isPropertyLoading = (state: RootState) => state.propertySlice.loader;
export const selectPropertyDetails = (state: RootState) =>
  state.propertySlice.details as Partial<MarketUnitDetails>;
export const selectMostViewedProperties = (state: RootState) =>
  (state.propertySlice.mostViewed as UnitsPage).list;
export const selectPropertyFilterData = (state: RootState): MarketPropertyFilters =>
  state.propertySlice.filters;
export const selectNeighbourhoods = (state: RootState) =>
  state.exploreSlice.data.list as NeighbourhoodRecord[] | undefined;
export const isExploreLoading = (state: RootState) => state.exploreSlice.loader;
export const selectFavouriteList = (state: RootState) => state.favouriteSlice.data.list;
export const isFavouriteLoading = (state: RootState) => state.favouriteSlice.loader;
export const listAdvertisements = (state: RootState) => state.advertisementSlice.data;

type Answer = ApiEnvelope<object> | null;
type Callbacks = { cb?: () => void; cbErr?: () => void };

/** An action that ends with the answer's body, or fails with its status. `take` may change or refuse the body. */
const readAction = <Call extends object = object>(
  type: string,
  read: (call: Call, signal: AbortSignal) => Promise<{ data: Answer }>,
  take = (body: Answer) => body,
) =>
  createAsyncThunk<Answer, Call & Callbacks, { rejectValue: number | undefined }>(
    type,
    async (call, { signal, rejectWithValue }) => {
      let body: Answer;
      try {
        body = (await read(call, signal)).data;
      } catch (failure) {
        if (!signal.aborted) call.cbErr?.();
        return rejectWithValue(isAxiosError(failure) ? failure.response?.status : undefined);
      }
      if (body?.code === 200) call.cb?.();
      return take(body);
    },
  );

export const fetchListPropertiesAction = readAction<{ body: object }>(
  'property/fetchListProperties',
  ({ body }, signal) => axiosAPI.get('properties', { params: body, signal }),
  body => {
    if (body?.code !== 200) throw new Error('The search was refused.');
    return body;
  },
);

export const fetchPropertyDetailsAction = readAction<{ id?: number }>(
  'property/fetchPropertyDetailsAction',
  ({ id = '' }, signal) => mngmtHttp.get(pathTo('marketplace/units', id), { signal }),
);

export const fetchMostViewedAction = readAction('property/fetchMostViewedAction', () =>
  axiosAPI.get('properties/most-view'),
);

export const fetchListComplexesAction = readAction('explore/fetchListComplexesAction', () =>
  axiosAPI.get('complexes'),
);

export const fetchListAdvertisementAction = readAction<{ body?: object }>(
  'property/fetchListAdvertisementAction',
  ({ body }) => axiosAPI.get('advertisements', { params: body }),
);

/** The choices that arrive as values by label. Those of furnishing count from 0 there, and from 1 here. */
const offsets = { amenities: 0, property_type: 0, furnishingStatus: 1, availability: 0 };

export function convertDataToFormat(map: Record<string, number>, list: Choice[] = [], offset = 0) {
  for (const [name, value] of Object.entries(map)) list.push({ id: Number(value) + offset, name });
  return list;
}

export const fetchPropertyFilters = readAction(
  'property/fetchPropertyFilters',
  () => axiosAPI.get('get-filters'),
  body => {
    if (body?.code !== 200) return body;
    const data: Record<string, unknown> = { ...body.data };
    for (const [name, offset] of Object.entries(offsets)) {
      if (data[name]) data[name] = convertDataToFormat(data[name] as Record<string, number>, [], offset);
    }
    return { ...body, data };
  },
);
