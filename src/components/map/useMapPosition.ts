import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { phoneHeight, phoneWidth } from '@/core/theme/scale';
import { addressOf } from '@/data/places';
import type { MapPosition } from '@/data/position';
import type { Point } from '@/device/geolocation';
import type { Region } from '@/device/MapView';

export const defaultSpans = { latitudeDelta: 0.02, longitudeDelta: (0.02 * phoneWidth) / phoneHeight };

/** Stored places may lack their spans, without which Android's map fails. */
export const withSpans = (position: MapPosition) => ({
  ...position,
  latitudeDelta: position.latitudeDelta || defaultSpans.latitudeDelta,
  longitudeDelta: position.longitudeDelta || defaultSpans.longitudeDelta,
});

const riyadh: Region = { latitude: 24.7136, longitude: 46.6753, ...defaultSpans };

/** Maps round what they are given: a metre is no move. */
const isSamePlace = (one: Point, other: Point) =>
  Math.abs(one.latitude - other.latitude) < 1e-5 && Math.abs(one.longitude - other.longitude) < 1e-5;

/** The place in the middle of the map. It is whole once its address is known. */
export function useMapPosition(stored?: MapPosition) {
  const [region, setRegion] = useState<Region>(stored ?? riyadh);
  const [isMoving, setIsMoving] = useState(false);
  const isUntouched = stored !== undefined && isSamePlace(stored, region);
  const { latitude, longitude } = region;

  const address = useQuery({
    queryKey: ['MapAddress', latitude, longitude],
    queryFn: ({ signal }) => addressOf({ latitude, longitude }, signal),
    enabled: !isMoving && !isUntouched,
    retry: 1,
    staleTime: Number.POSITIVE_INFINITY,
  });

  const found: MapPosition | undefined = isUntouched
    ? stored
    : address.data && {
        latitudeDelta: region.latitudeDelta,
        longitudeDelta: region.longitudeDelta,
        ...address.data,
      };

  return {
    region,
    position: isMoving ? undefined : found,
    hasNoAddress: !isMoving && address.isError,
    askAgain: address.refetch,
    onMoveStart: () => setIsMoving(true),
    /** The spans stay unless new ones are given, and without a place the earlier one does. */
    choose(place?: Point | Region) {
      setIsMoving(false);
      if (place) setRegion(now => (isSamePlace(now, place) ? now : { ...now, ...place }));
    },
  };
}
