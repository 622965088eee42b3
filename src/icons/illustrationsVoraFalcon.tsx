import marks from '@assets/drawings/VoraFalcon.json';
import { memo } from 'react';
import Svg, { Path, type SvgProps } from 'react-native-svg';

/** A triangle with round corners that points to the right; `x` and `y` are its middle. */
function mark([x = 0, y = 0, height = 0]: number[]) {
  const at = (across: number, along: number) =>
    `${(x + across * height).toFixed(2)} ${(y + along * height).toFixed(2)}`;
  const corner = (tip: string, from: string, to: string) => `${from}Q${tip} ${to}`;
  return [
    `M${corner(at(-0.47, -0.5), at(-0.47, -0.34), at(-0.32, -0.43))}`,
    `L${corner(at(0.47, 0), at(0.33, -0.08), at(0.33, 0.08))}`,
    `L${corner(at(-0.47, 0.5), at(-0.32, 0.43), at(-0.47, 0.34))}Z`,
  ].join('');
}

/** The brand's falcon. It has many parts, so it is not drawn again while its properties stay. */
function VoraFalconSVG(props: SvgProps) {
  return (
    <Svg width={275} height={241} viewBox="0 0 275 241" fill="none" {...props}>
      {marks.map(place => (
        <Path key={`${place}`} d={mark(place)} fill="#A87758" />
      ))}
    </Svg>
  );
}

export default memo(VoraFalconSVG);
