import type { Context } from 'hono';
import type { MapPosition } from '../../src/data/position';
import { say, type Text } from './words';

type InWords = 'formattedAddress' | 'districtName';

/** A seeded address stands in both languages, one that was sent as it came. */
export type Position = Omit<MapPosition, InWords> & Record<InWords, Text>;

export const positionView = (context: Context, position: Position | null): MapPosition | null =>
  position && {
    ...position,
    formattedAddress: say(context, position.formattedAddress),
    districtName: say(context, position.districtName),
  };
