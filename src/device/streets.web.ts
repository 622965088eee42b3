import type { Point } from './geolocation';

/** What the window shows: the point in its middle, and how many pixels a degree of longitude takes. */
export type Sight = { centre: Point; scale: number; width: number; height: number };

/** Degrees of latitude are drawn longer than those of longitude, as on every map of the web. */
export const tall = ({ scale, centre }: Pick<Sight, 'scale' | 'centre'>) =>
  scale / Math.cos((centre.latitude * Math.PI) / 180);

/** A number between 0 and 1, always the same one for the same seed. */
function chance(seed: number) {
  const wave = Math.sin(seed * 12.9898) * 43758.5453;
  return wave - Math.floor(wave);
}

/** `reach`: how wide the land is that the street divides. */
type Street = { id: number; at: number; reach: number };

/**
 * The streets of one direction between two degrees. Each divides what the wider ones have left, so that zooming
 * in adds side streets and moves nothing.
 */
function streetsBetween(from: number, to: number, narrowest: number) {
  const found: Street[] = [];
  function divide(start: number, end: number, id: number) {
    const reach = end - start;
    if (end < from - reach || start > to + reach || reach < narrowest) return;
    const at = start + reach * (0.4 + 0.2 * chance(id));
    divide(start, at, id * 2);
    found.push({ id, at, reach });
    divide(at, end, id * 2 + 1);
  }
  divide(-180, 180, 1);
  return found;
}

const colours = {
  land: '#F4F2ED',
  block: '#EEEBE4',
  park: '#DCEBD3',
  edge: '#E0DBD0',
  street: '#FFFFFF',
  mainStreet: '#FCEBC3',
};

const blockSize = 80;

/** Draws quiet streets, blocks and parks, always the same ones at the same place. */
export function drawStreets(canvas: CanvasRenderingContext2D, sight: Sight) {
  const { centre, scale, width, height } = sight;
  const scaleUp = tall(sight);
  const x = (longitude: number) => width / 2 + (longitude - centre.longitude) * scale;
  const y = (latitude: number) => height / 2 - (latitude - centre.latitude) * scaleUp;
  const between = (middle: number, size: number, perDegree: number) =>
    streetsBetween(middle - size / perDegree / 2, middle + size / perDegree / 2, blockSize / perDegree);
  const along = between(centre.longitude, width, scale);
  const across = between(centre.latitude, height, scaleUp);

  canvas.fillStyle = colours.land;
  canvas.fillRect(0, 0, width, height);
  for (const [row, north] of across.entries()) {
    for (const [column, east] of along.entries()) {
      const south = across[row - 1];
      const west = along[column - 1];
      const kind = chance(north.id + east.id * 7);
      if (!south || !west || kind > 0.5) continue;
      canvas.fillStyle = kind < 0.08 ? colours.park : colours.block;
      canvas.fillRect(x(west.at), y(north.at), x(east.at) - x(west.at), y(south.at) - y(north.at));
    }
  }

  const lines = [
    ...along.map(({ at, reach }) => ({ reach: reach * scale, left: x(at), top: 0, wide: 0, high: height })),
    ...across.map(({ at, reach }) => ({ reach: reach * scaleUp, left: 0, top: y(at), wide: width, high: 0 })),
  ].sort((one, other) => one.reach - other.reach);
  for (const border of [2, 0]) {
    for (const { reach, left, top, wide, high } of lines) {
      const isMain = reach > blockSize * 6;
      canvas.lineWidth = (isMain ? 10 : reach > blockSize * 2.5 ? 6 : 3) + border;
      canvas.strokeStyle = border ? colours.edge : isMain ? colours.mainStreet : colours.street;
      canvas.beginPath();
      canvas.moveTo(left, top);
      canvas.lineTo(left + wide, top + high);
      canvas.stroke();
    }
  }
}
