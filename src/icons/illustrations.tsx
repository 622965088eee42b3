/*
 * Draws the logos and the maintenance picture as SVG. The logos' outlines come from JSON as pairs
 * of colour and path, which `shapes` turns into paths, while the maintenance picture is written
 * out here. Each component spreads the caller's properties after its own defaults, so a given
 * width wins, and so does an explicit `undefined`. The view box stays unless the caller replaces
 * it, so the artwork scales with the size.
 */
import kivoLogo from '@assets/drawings/KivoLogo.json';
import voraLogo from '@assets/drawings/VoraLogo.json';
import { useId } from 'react';
import Svg, { ClipPath, Defs, G, Path, Rect, type SvgProps } from 'react-native-svg';

/**
 * The path text is also the React key, so one drawing must not hold the same outline twice.
 */
const shapes = (outlines: string[][]) => outlines.map(([fill, d]) => <Path key={d} fill={fill} d={d} />);

/** The brand's logo with its name in dark letters. */
export const VoraStaticLoginImageBlackText = (props: SvgProps) => (
  <Svg width={112} height={76} viewBox="0 0 112 76" fill="none" {...props}>
    {shapes(voraLogo)}
  </Svg>
);

/** The platform's small logo. */
export function KivoLogo(props: SvgProps) {
  // Each mounted logo gets its own clip id, so several on one screen do not refer to each other's
  // clip.
  const id = useId();
  return (
    <Svg width={29} height={12} viewBox="0 0 29 12" fill="none" {...props}>
      <Defs>
        <ClipPath id={id}>
          <Rect x={1.76318} y={0.5} width={25.547} height={11} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${id})`}>{shapes(kivoLogo)}</G>
    </Svg>
  );
}

/**
 * Shared by the dark parts of the picture below. Its five slots are derived from their top edge:
 * 54 gives a slot down to 76, lines at 62 and 68 and dots at 65, and steps of 28 leave gaps of 6.
 * A stroke as short as `h.01` shows as a dot, because its round caps form a circle as wide as the
 * stroke.
 */
const ink = '#232425';

/** Servers at work: the platform is being looked after. */
export const MaintenanceIllustration = (props: SvgProps) => (
  <Svg width={283} height={226} viewBox="0 0 283 226" fill="none" {...props}>
    <Path d="M241.5 106a100 100 0 1 1-200 0 100 100 0 0 1 200 0z" fill="#F0F0F0" />
    <Path d="M12 196h259" stroke="#CACACA" strokeWidth={2} strokeLinecap="round" />
    <Path d="M108 46h66a6 6 0 0 1 6 6v144h-78V52a6 6 0 0 1 6-6z" fill={ink} />
    {[54, 82, 110, 138, 166].map(top => (
      <G key={top}>
        <Path
          d={`M112 ${top}h58a3 3 0 0 1 3 3v16a3 3 0 0 1-3 3h-58a3 3 0 0 1-3-3V${top + 3}a3 3 0 0 1 3-3z`}
          fill="#4F5154"
        />
        <Path
          d={`M137 ${top + 8}h28M137 ${top + 14}h28`}
          stroke="#969798"
          strokeWidth={2}
          strokeLinecap="round"
        />
        <Path
          d={`M117 ${top + 11}h.01M125 ${top + 11}h.01`}
          stroke="#E3E3E3"
          strokeWidth={5}
          strokeLinecap="round"
        />
      </G>
    ))}
    <Path
      d="M164 102h92a6 6 0 0 1 6 6v58a6 6 0 0 1-6 6h-92a6 6 0 0 1-6-6v-58a6 6 0 0 1 6-6z"
      fill="white"
      stroke={ink}
      strokeWidth={2.5}
    />
    <Path d="M158 118h104" stroke={ink} strokeWidth={2.5} />
    <Path d="M167 110h.01M175 110h.01M183 110h.01" stroke="#969798" strokeWidth={4} strokeLinecap="round" />
    <Path d="M168 128h34v34h-34z" fill="#E3E3E3" />
    <Path d="M212 131h40M212 141h40M212 151h26" stroke="#CACACA" strokeWidth={4} strokeLinecap="round" />
    <Path
      d="M60 104h42a8 8 0 0 1 8 8v76a8 8 0 0 1-8 8H60a8 8 0 0 1-8-8v-76a8 8 0 0 1 8-8z"
      fill="white"
      stroke={ink}
      strokeWidth={2.5}
    />
    <Path d="M75 112h12M77 188h8" stroke={ink} strokeWidth={2.5} strokeLinecap="round" />
    <Path d="M61 122h40v28H61z" fill="#E3E3E3" />
    <Path d="M63 160h36M63 170h24" stroke="#CACACA" strokeWidth={4} strokeLinecap="round" />
    <Path
      d="M206 78a17 17 0 0 1-1.6-33.9 23 23 0 0 1 44.2-5.4A20 20 0 0 1 247 78z"
      fill="white"
      stroke={ink}
      strokeWidth={2.5}
      strokeLinejoin="round"
    />
    <Path
      d="M227 70V49m-8 8 8-8 8 8"
      stroke={ink}
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
