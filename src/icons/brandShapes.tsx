import { Defs, G, LinearGradient, Mask, Path, Rect, Stop } from 'react-native-svg';
import { IS_RTL } from '@/core/theme/scale';
import { icon } from './Drawing';

// The lines of the brand's motif keep their colours in every build.
const bronze = '#A87758';
const silver = '#A8AAAC';

/** Leads the greeting; right-to-left screens turn it. */
export const VoraWelcomeLoginIcon = icon({
  size: [14, 15],
  draw: () => <Path d="M2.5 2.5v10l9-5z" stroke={bronze} strokeWidth={2} strokeLinejoin="round" />,
});

/** Lines that fan out from one point, each as its outline and its colour. */
const fan = (width: number, lines: readonly (readonly [d: string, stroke: string])[]) =>
  lines.map(([d, stroke]) => (
    <Path key={d} d={d} stroke={stroke} strokeWidth={width} strokeLinecap="round" />
  ));

/** In Arabic the lines run into the screen instead of off its edge, so there they fade before they end. */
export const VoraSideShape = icon({
  size: [145, 207],
  draw: (_, id) => (
    <>
      <Defs>
        <LinearGradient id={`${id}fade`}>
          <Stop offset={0.55} stopColor="white" />
          <Stop offset={1} stopColor={IS_RTL ? 'black' : 'white'} />
        </LinearGradient>
        <Mask id={`${id}mask`} maskUnits="userSpaceOnUse" x={0} y={0} width={145} height={207}>
          <Rect width={145} height={207} fill={`url(#${id}fade)`} />
        </Mask>
      </Defs>
      <G mask={`url(#${id}mask)`}>
        {fan(2.12, [
          ['M0 69C36 44 86 30 145 30', 'white'],
          ['M0 69C44 54 96 52 145 62', 'white'],
          ['M0 69C50 66 104 78 145 96', silver],
          ['M0 69C46 76 100 100 145 134', bronze],
        ])}
      </G>
    </>
  ),
});

/** All lines come down to the foot, which lies below the screen's edge: none ends in sight on either side. */
export const VoraOTPBottomShape = icon({
  size: [305, 109],
  draw: () =>
    fan(1.8, [
      ['M0 48C90 0 290-4 305 105', '#4D5356'],
      ['M0 48C100 14 270 14 305 109', silver],
      ['M0 48C80-16 280-22 294 109', bronze],
    ]),
});
