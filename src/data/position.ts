import { mapsSearchPage } from '@/core/config/maps';
import { getObjectLength } from '@/core/errors';
import { IS_ANDROID, IS_IOS } from '@/core/theme/scale';
import type { Point } from '@/device/geolocation';
import type { Region } from '@/device/MapView';
import { openOwnLink } from '@/device/openLink';

/** A chosen place, as the platform keeps it. */
export type MapPosition = Region & {
  formattedAddress: string;
  districtName: string;
  mapsLink: string;
  place_id: string;
};

const isPoint = (value: Partial<Point>): value is Point =>
  Number.isFinite(value.latitude) && Number.isFinite(value.longitude);

/** Only a whole record counts as a position. */
export const isMapPosition = (value: unknown): value is MapPosition =>
  typeof value === 'object' && value !== null && (getObjectLength(value) ?? 0) >= 8 && isPoint(value);

export const mapsLinkOf = ({ latitude, longitude }: Point) =>
  `${mapsSearchPage}?api=1&query=${latitude},${longitude}`;

type MapLinks = (point: string) => Record<'ios' | 'android', string[]>;

/** Opens the first of its links that the phone knows; a phone that knows none shows the place in the browser. */
export async function openMapBy(linksTo: MapLinks, position: Point) {
  const { ios, android } = linksTo(`${position.latitude},${position.longitude}`);
  const links = [...(IS_IOS ? ios : []), ...(IS_ANDROID ? android : []), mapsLinkOf(position)];
  for (const link of links) if (await openOwnLink(link)) return;
}

/** Opens the phone's maps application at the position, marked with its address. */
export function openMap(position: Point & { formattedAddress?: string }) {
  const address = encodeURIComponent(position.formattedAddress ?? '');
  return openMapBy(
    point => ({ ios: [`maps:0,0?q=${address}@${point}`], android: [`geo:0,0?q=${point}(${address})`] }),
    position,
  );
}
