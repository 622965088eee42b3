import { G, Path } from 'react-native-svg';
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
const fan =
  (frame: number, width: number, lines: readonly (readonly [d: string, stroke: string])[]) => () => (
    // The lines run off the edge of the screen, which is the other one in Arabic.
    <G transform={IS_RTL ? `translate(${frame} 0) scale(-1 1)` : undefined}>
      {lines.map(([d, stroke]) => (
        <Path key={d} d={d} stroke={stroke} strokeWidth={width} strokeLinecap="round" />
      ))}
    </G>
  );

export const VoraSideShape = icon({
  size: [145, 207],
  draw: fan(145, 2.12, [
    ['M0 69C36 44 86 30 145 30', 'white'],
    ['M0 69C48 58 100 64 145 84', 'white'],
    ['M0 69C50 76 104 104 145 142', silver],
    ['M0 69C42 88 96 140 145 200', bronze],
  ]),
});

export const VoraOTPBottomShape = icon({
  size: [305, 109],
  draw: fan(305, 1.8, [
    ['M0 48C84 6 196 2 305 34', '#4D5356'],
    ['M0 48C92 18 204 22 305 62', silver],
    ['M0 48C70-14 236-14 278 109', bronze],
  ]),
});
