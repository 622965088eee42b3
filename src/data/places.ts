import { outsideHttp } from '@/core/client';
import { mapsService } from '@/core/config/maps';
import BrandConfig from '@/core/config/tenant';
import type { Point } from '@/device/geolocation';
import { type MapPosition, mapsLinkOf } from './position';

async function ask<Answer>(path: string, question: Record<string, string>, signal?: AbortSignal) {
  const params = { ...question, key: BrandConfig.GOOGLE_API_KEY };
  const { data } = await outsideHttp.get<Answer>(`${mapsService}/${path}/json`, { params, signal });
  return data;
}

export type GeocodeAnswer = {
  results: { formatted_address: string; place_id: string; address_components: { long_name: string }[] }[];
};

/** The address of a point, in the fields of a position. */
export async function addressOf(
  { latitude, longitude }: Point,
  signal?: AbortSignal,
): Promise<Omit<MapPosition, 'latitudeDelta' | 'longitudeDelta'>> {
  const latlng = `${latitude},${longitude}`;
  const { results } = await ask<GeocodeAnswer>('geocode', { latlng }, signal);
  const [found] = results;
  if (!found) throw new Error(`There is no address at ${latlng}.`);
  const [, district, city] = found.address_components;
  return {
    latitude,
    longitude,
    formattedAddress: found.formatted_address,
    districtName: [district, city].flatMap(part => part?.long_name ?? []).join(', '),
    mapsLink: mapsLinkOf({ latitude, longitude }),
    place_id: found.place_id,
  };
}

export type Suggestion = { place_id: string; description: string };
export type SuggestionsAnswer = { predictions: Suggestion[] };

export async function findPlaces(input: string, signal?: AbortSignal) {
  const question = { input, language: 'en', components: 'country:sa' };
  return (await ask<SuggestionsAnswer>('place/autocomplete', question, signal)).predictions;
}

export type PlaceDetails = { geometry?: { location?: { lat?: number; lng?: number } } };
export type DetailsAnswer = { result?: PlaceDetails };

export const readPlace = async (place_id: string) =>
  (await ask<DetailsAnswer>('place/details', { place_id, language: 'en', fields: 'geometry' })).result;
