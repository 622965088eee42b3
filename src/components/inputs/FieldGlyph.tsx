import { KivoColors } from '@/core/theme/palette';
import { type GlyphName, icon } from '@/icons/Drawing';

const glyph = (draw: GlyphName) => icon({ size: [24, 24], fill: KivoColors.kivo_grey_600, draw });

const glyphs = {
  search: glyph('magnifying-glass'),
  clock: glyph('clock'),
  times: glyph('x'),
  'chevron-down': glyph('caret-down'),
  'chevron-left': glyph('caret-left'),
  'chevron-right': glyph('caret-right'),
  eye: glyph('eye'),
  'eye-slash': glyph('eye-slash'),
};

export type FieldGlyphName = keyof typeof glyphs;

/** The small signs within and beside fields, by name. */
export function FieldGlyph({ name, size, color }: { name: FieldGlyphName; size: number; color: string }) {
  const Glyph = glyphs[name];
  return <Glyph width={size} height={size} fill={color} />;
}
