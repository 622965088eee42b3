import { useId } from 'react';
import Svg, { Defs, Image, Pattern, Rect, type SvgProps, Use } from 'react-native-svg';

type Props = SvgProps & {
  /** The picture as Base64 text, and its width and height in pixels. */
  png: string;
  pixels: readonly [number, number];
  /** Width and height of the drawing that the picture fills. */
  box: readonly [number, number];
  rx?: number;
};

/** A drawing that shows one bitmap, stretched over a rectangle. */
export function Bitmap({ png, pixels: [across, down], box: [width, height], rx, ...root }: Props) {
  const id = useId();
  return (
    <Svg viewBox={`0 0 ${width} ${height}`} fill="none" {...root}>
      <Rect width={width} height={height} rx={rx} fill={`url(#${id}pattern)`} />
      <Defs>
        <Pattern id={`${id}pattern`} patternContentUnits="objectBoundingBox" width={1} height={1}>
          <Use href={`#${id}image`} transform={`scale(${1 / across} ${1 / down})`} />
        </Pattern>
        <Image id={`${id}image`} width={across} height={down} href={`data:image/png;base64,${png}`} />
      </Defs>
    </Svg>
  );
}
