/*
 * Builds a fixed picture from three tables of paths, which one helper turns into elements. Order
 * matters throughout: a later path covers an earlier one, and so does a later group.
 */
import { G, Path } from 'react-native-svg';
import { icon } from './Drawing';

const black = '#232425';
const dark = '#2E3032';
const grey = '#CACACA';

/**
 * A filled shape counts as a line too: its outline is then stroked as well.
 */
type Line = { d: string; stroke: string; width?: number; fill?: string };

/**
 * The path data is the key, so it must not repeat within one call. A line without `fill` inherits
 * the root's, which is 'none' unless the caller gives one.
 */
const drawn = (lines: readonly Line[]) =>
  lines.map(({ d, stroke, width = 2, fill }) => (
    <Path
      key={d}
      d={d}
      fill={fill}
      stroke={stroke}
      strokeWidth={width}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  ));

/**
 * The black body lies a little to the right of the white face, whose edge is at 122 against 128,
 * so 6 units stay visible as the phone's side.
 */
const phone: Line[] = [
  { d: 'M50 16h66a12 12 0 0 1 12 12v128a12 12 0 0 1-12 12H50z', stroke: black, fill: black },
  {
    d: 'M46 14h64a12 12 0 0 1 12 12v128a12 12 0 0 1-12 12H46a12 12 0 0 1-12-12V26a12 12 0 0 1 12-12z',
    stroke: black,
    fill: 'white',
  },
  {
    d: 'M44 28h68a3 3 0 0 1 3 3v112a3 3 0 0 1-3 3H44a3 3 0 0 1-3-3V31a3 3 0 0 1 3-3z',
    stroke: grey,
    width: 1.5,
  },
  { d: 'M70 21h16M72 156h12', stroke: grey },
  { d: 'M66 58l5-14h14l5 14z', stroke: black },
  { d: 'M54 58h48v12H54z', stroke: black, fill: 'white' },
  { d: 'M52 84h52M52 94h38M52 104h46M52 114h30', stroke: grey, width: 3 },
];

/**
 * The handle comes first, so that the white disc covers its inner end. Both circles have their
 * centre at 138, 102.
 */
const magnifier: Line[] = [
  { d: 'M168 134l12 12', stroke: dark, width: 7 },
  { d: 'M181 147l17 17', stroke: black, width: 13 },
  { d: 'M180 102a42 42 0 1 1-84 0 42 42 0 0 1 84 0z', stroke: dark, width: 2.5, fill: 'white' },
  { d: 'M173 102a35 35 0 1 1-70 0 35 35 0 0 1 70 0z', stroke: dark, fill: 'white' },
];

/**
 * Legs and feelers precede body and head, whose outlines then lie over the joints.
 */
const insect: Line[] = [
  {
    d: 'M126 100l-9-6-2-7M125 108h-12M127 116l-8 5-2 7M150 100l9-6 2-7M151 108h12M149 116l8 5 2 7M134 79l-5-7M142 79l5-7',
    stroke: dark,
  },
  { d: 'M138 92c9 0 13 7 13 15 0 10-6 18-13 18s-13-8-13-18c0-8 4-15 13-15z', stroke: dark, fill: 'white' },
  { d: 'M128 113c2 6 6 9 10 9s8-3 10-9c-3 3-6 4-10 4s-7-1-10-4z', stroke: black, width: 1, fill: black },
  {
    d: 'M131 99c-2 2-3 5-3 8M145 99c2 2 3 5 3 8M122 82c-1 2-1 4 0 6M154 82c1 2 1 4 0 6',
    stroke: grey,
    width: 1.5,
  },
  { d: 'M138 78c6 0 10 4 10 8s-4 7-10 7-10-3-10-7 4-8 10-8z', stroke: dark, fill: 'white' },
  { d: 'M132 84l3 3M135 84l-3 3M141 84l3 3M144 84l-3 3', stroke: dark, width: 1.4 },
];

/** A phone under a magnifying glass that has found an insect. */
const ErrorIllustration = icon({
  size: [212, 187],
  // Only the phone leans, by 7 degrees about a point at its foot, so it stays just above the
  // ground line at 175.
  draw: () => (
    <>
      {drawn([{ d: 'M6 175h200', stroke: grey }])}
      <G transform="rotate(-7 80 166)">{drawn(phone)}</G>
      {drawn([...magnifier, ...insect])}
    </>
  ),
});

export default ErrorIllustration;
