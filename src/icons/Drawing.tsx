import { memo, type ReactElement, type ReactNode, useId } from 'react';
import { Pressable } from 'react-native';
import Svg, { G, Path, type PathProps, type SvgProps } from 'react-native-svg';
import { shallowEqual } from 'react-redux';
import { rS } from '@/core/theme/scale';
import { hairlines, solids, strokes } from './outlines';

const outlines = { ...hairlines, ...solids, ...strokes };
export type GlyphName = keyof typeof outlines;

/** `x`, `y`, width and height. */
export type Area = readonly [number, number, number, number];

type GlyphProps = {
  name: GlyphName;
  ink: string;
  /** Where the glyph stands in the drawing. */
  at: Area;
  /** The part of the 256-unit grid that fills this place. */
  view?: Area;
  /** Width of the lines, in units of the drawing. */
  weight?: number;
};

// Lines need room for their weight.
const lineView: Area = [8, 8, 240, 240];
const solidView: Area = [16, 16, 224, 224];

/** Lines grow more slowly than the picture, so that small and large icons look equally strong. */
const weightFor = ([, , width, height]: Area) => 0.3 * Math.sqrt(Math.min(width, height));

/** An outline of the shared table, placed and brought to one line weight. */
export function Glyph({ name, ink, at, view, weight = weightFor(at) }: GlyphProps) {
  const [x, y, width, height] = at;
  const [viewX, viewY, viewWidth, viewHeight] = view ?? (name in solids ? solidView : lineView);
  const scale = Math.min(width / viewWidth, height / viewHeight);
  const left = x + width / 2 - (viewX + viewWidth / 2) * scale;
  const top = y + height / 2 - (viewY + viewHeight / 2) * scale;
  const line = weight / scale;
  const path: PathProps = {
    d: outlines[name],
    transform: [scale, 0, 0, scale, left, top],
    strokeLinejoin: 'round',
  };

  if (name in solids) return <Path {...path} fill={ink} fillRule="evenodd" />;
  if (name in strokes) {
    return <Path {...path} fill="none" stroke={ink} strokeWidth={line} strokeLinecap="round" />;
  }
  // A hairline is 8 wide; the stroke around it adds the rest.
  return <Path {...path} fill={ink} stroke={ink} strokeWidth={Math.max(line - 8, 0)} />;
}

/** Undefined and null count as absent. */
export type IconProps = { [Key in keyof SvgProps]?: SvgProps[Key] | null } & { transform?: string | null };
export type Icon = (props?: IconProps) => ReactElement;

/** A glyph, its place if it is not the whole drawing, and its colour if it is not the icon's. */
type Part = GlyphName | readonly [name: GlyphName, at?: Area, ink?: string];

type IconRow = {
  /** Width and height; without them the caller gives the size. */
  size?: readonly [number, number];
  /** The size follows the width of the screen. */
  scaled?: boolean;
  /** Width and height of the artwork where they differ from the size. */
  box?: readonly [number, number];
  /** The artwork keeps its own size, whatever size the caller gives. */
  rigid?: boolean;
  /** Glyphs, later ones on top, or a drawing of its own. */
  draw: GlyphName | readonly Part[] | ((ink: string, id: string) => ReactNode);
  view?: Area;
  weight?: number;
  /** The colour: one that stays, or the default of the caller's `fill` or `color`. */
  ink?: string;
  fill?: string;
  color?: string;
  /** An empty `fill` takes the default too. */
  skipsEmptyFill?: boolean;
  /** The only properties that the icon takes; without a list it takes all. */
  takes?: readonly (keyof IconProps)[];
};

/** The properties that the caller really gave. */
export function given(props: IconProps, takes?: IconRow['takes']) {
  const entries = Object.entries(props).filter(
    ([key, value]) => value != null && (!takes || takes.includes(key as keyof IconProps)),
  );
  return Object.fromEntries(entries) as SvgProps;
}

function inkOf(row: IconRow, { fill, color }: SvgProps) {
  if (row.color && color != null) return String(color);
  if (row.fill && fill != null) return String(row.skipsEmptyFill ? fill || row.fill : fill);
  return row.ink ?? row.color ?? row.fill ?? '';
}

const smallestTarget = 44;

/** A drawing that reacts to presses is a button: for screen readers, for the keyboard and for thick fingers. */
function PressableSvg({ onPress, style, accessibilityLabel, ...svg }: SvgProps) {
  if (!onPress)
    return (
      <Svg
        style={style}
        {...(accessibilityLabel ? { role: 'img', accessibilityLabel } : { 'aria-hidden': true })}
        {...svg}
      />
    );

  const width = Number.parseFloat(String(svg.width));
  const height = Number.parseFloat(String(svg.height));
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      hitSlop={Math.max(0, (smallestTarget - Math.min(width, height)) / 2)}
      onPress={onPress}
      style={[{ width, height }, style]}
    >
      <Svg {...svg} />
    </Pressable>
  );
}

function Drawing({ row, props }: { row: IconRow; props: IconProps }) {
  const id = useId();
  const { transform, ...root } = given(props, row.takes);
  const [width, height] = (row.size ?? []).map(length => (row.scaled ? rS(length) : length));
  const box = row.box ?? row.size ?? [0, 0];
  const whole: Area = [0, 0, ...box];
  const { draw, view, weight = weightFor(whole) } = row;
  const ink = inkOf(row, root);

  const artwork =
    typeof draw === 'function'
      ? draw(ink, id)
      : [draw].flat().map(part => {
          const [name, at = whole, own = ink] = typeof part === 'string' ? [part] : part;
          return <Glyph key={`${name}${at}`} name={name} at={at} ink={own} view={view} weight={weight} />;
        });

  return (
    <PressableSvg
      {...(row.size && { width, height })}
      {...(!row.rigid && { viewBox: `0 0 ${box.join(' ')}` })}
      fill="none"
      {...root}
    >
      {/* The artwork turns within its frame: a transform of the root would move the view on phones. */}
      {transform ? <G transform={transform}>{artwork}</G> : artwork}
    </PressableSvg>
  );
}

const KeptDrawing = memo(Drawing, (one, next) => one.row === next.row && shallowEqual(one.props, next.props));

/** An icon of the set. It may also be called, with or without properties, to obtain its picture. */
export const icon =
  (row: IconRow): Icon =>
  (props = {}) => <KeptDrawing row={row} props={props} />;

/** A chevron that fills its frame. */
export function chevron(
  to: 'left' | 'right' | 'down',
  row: Omit<IconRow, 'draw'> & { size: readonly [number, number] },
) {
  return icon({
    ...row,
    draw: `caret-${to}`,
    view: to === 'down' ? [36, 84, 184, 104] : [76, 36, 104, 184],
    weight: 0.12 * Math.max(...(row.box ?? row.size)),
  });
}
