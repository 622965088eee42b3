/*
 * Draws a fixed picture on a pale disc, mixing paths of its own with one glyph from the shared
 * table.
 */
import { Path } from 'react-native-svg';
import { Glyph, icon } from './Drawing';

/** A phone that asks for its new version. */
export const ForceUpdateSvg = icon({
  size: [186, 185],
  // Both phone shapes end in arcs of the disc's radius, 88, so they stop exactly at its rim. The
  // glyph's weight of 4 replaces a default of 0.3 × √42, about 1.9.
  draw: () => (
    <>
      <Path d="M181 92.5a88 88 0 1 1-176 0 88 88 0 0 1 176 0z" fill="#EBF0F1" />
      <Path d="M52 170.4V54a12 12 0 0 1 12-12h58a12 12 0 0 1 12 12v116.4a88 88 0 0 1-82 0z" fill="#003748" />
      <Path d="M58 173.2V54a6 6 0 0 1 6-6h58a6 6 0 0 1 6 6v119.2a88 88 0 0 1-70 0z" fill="white" />
      <Path d="M82 48h22v2a4 4 0 0 1-4 4H86a4 4 0 0 1-4-4z" fill="#003748" />
      <Path d="M58 64h70v18H58z" fill="#CCE8ED" />
      <Glyph name="arrows-clockwise" ink="#008EA5" at={[72, 89, 42, 42]} weight={4} />
      <Path d="M74 145h38M82 155h22" stroke="#EBF0F1" strokeWidth={5} strokeLinecap="round" />
      <Path
        d="M146 24c1.5 9 4 11.5 13 13-9 1.5-11.5 4-13 13-1.5-9-4-11.5-13-13 9-1.5 11.5-4 13-13zM163 50c.8 5 2.2 6.2 7 7-4.8.8-6.2 2.2-7 7-.8-4.8-2.2-6.2-7-7 4.8-.8 6.2-2 7-7z"
        fill="#FFC225"
      />
    </>
  ),
});
