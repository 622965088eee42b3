import altoneBold from '@assets/fonts/Altone-Bold.ttf';
import altoneRegular from '@assets/fonts/Altone-Regular.ttf';
import urwBold from '@assets/fonts/URWDINArabic-Bold.ttf';
import urwMedium from '@assets/fonts/URWDINArabic-Medium.ttf';
import { loadFonts } from '@/device/fonts';
import { logFailure } from './log';
import { KivoFontFamily } from './theme/palette';

const files: Record<string, number> = {
  'Altone-Regular': altoneRegular,
  'Altone-Bold': altoneBold,
  'URWDINArabic-Medium': urwMedium,
  'URWDINArabic-Bold': urwBold,
};

/** Done once the pair of the language in use is there, or can't be had. */
export const fontsReady = loadFonts(
  Object.fromEntries(
    Object.values(KivoFontFamily).flatMap(name => (files[name] ? [[name, files[name]]] : [])),
  ),
).catch(logFailure);
