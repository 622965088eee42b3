import type { ViewStyle } from 'react-native';
import BrandConfig from '@/core/config/tenant';

const { primaryColor, secondaryColor, primaryColorDarker } = BrandConfig;

export const KivoFontFamily = {
  primaryFont400: BrandConfig.mediumFontFamily || 'Almarai-Regular',
  primaryFont700: BrandConfig.boldFontFamily || 'Almarai-Bold',
};

const fractions = (red: number, green: number, blue: number) => (opacity: number) =>
  `rgba(${red}, ${green}, ${blue}, ${opacity})`;

const success = fractions(30, 194, 123);
const warning = fractions(255, 194, 37);
const error = fractions(255, 66, 66);
const grey = fractions(42, 43, 45);

export const KivoColors = {
  kivo_primary_main: primaryColor,
  kivo_primary_dark: '#007B8E',
  kivo_primary_darker: primaryColorDarker || '#00697A',
  kivo_primary_light: '#CCE8ED',
  kivo_primary_lighter: '#EBF6F8',
  kivo_primary_84: `${primaryColor}84`,
  kivo_primary_68: `${primaryColor}68`,
  kivo_primary_52: `${primaryColor}52`,
  kivo_primary_36: `${primaryColor}36`,
  kivo_primary_20: `${primaryColor}20`,
  kivo_primary_10: `${primaryColor}10`,

  kivo_secondary_main: secondaryColor,
  kivo_secondary_dark: '#003748',
  kivo_secondary_darker: '#002A37',
  kivo_secondary_light: '#CCD9DD',
  kivo_secondary_lighter: '#EBF0F1',
  kivo_secondary_84: `${secondaryColor}84`,
  kivo_secondary_68: `${secondaryColor}68`,
  kivo_secondary_52: `${secondaryColor}52`,
  kivo_secondary_36: `${secondaryColor}36`,
  kivo_secondary_20: `${secondaryColor}20`,
  kivo_secondary_10: `${secondaryColor}10`,

  kivo_system_success_main: '#1EC27B',
  kivo_system_success_dark: '#0CA361',
  kivo_system_success_darker: '#0A9458',
  kivo_system_success_light: '#D2F3E5',
  kivo_system_success_lighter: '#EDFAF4',
  kivo_system_success_84: success(0.84),
  kivo_system_success_68: success(0.68),
  kivo_system_success_52: success(0.52),
  kivo_system_success_36: success(0.36),
  kivo_system_success_20: success(0.2),
  kivo_system_success_8: success(0.08),

  kivo_system_warning_main: '#FFC225',
  kivo_system_warning_dark: '#CC9D24',
  kivo_system_warning_darker: '#8A6A16',
  kivo_system_warning_light: '#FFD568',
  kivo_system_warning_lighter: '#FCEDC7',
  kivo_system_warning_84: warning(0.84),
  kivo_system_warning_68: warning(0.68),
  kivo_system_warning_52: warning(0.52),
  kivo_system_warning_36: warning(0.36),
  kivo_system_warning_20: warning(0.2),
  kivo_system_warning_8: warning(0.08),

  kivo_system_error_main: '#FF4242',
  kivo_system_error_dark: '#C92F2F',
  kivo_system_error_darker: '#812222',
  kivo_system_error_light: '#FF8484',
  kivo_system_error_lighter: '#FFE5E5',
  kivo_system_error_84: error(0.84),
  kivo_system_error_68: error(0.68),
  kivo_system_error_52: error(0.52),
  kivo_system_error_36: error(0.36),
  kivo_system_error_20: error(0.2),
  kivo_system_error_8: error(0.08),

  kivo_grey_100: '#F0F0F0',
  kivo_grey_200: '#E3E3E3',
  kivo_grey_300: '#CACACA',
  kivo_grey_400: '#B6B6B6',
  kivo_grey_500: '#B6B6B6',
  kivo_grey_600: '#969798',
  kivo_grey_700: '#73767A',
  kivo_grey_800: '#4F5154',
  kivo_grey_900: '#2E3032',
  kivo_grey_1000: '#232425',
  kivo_grey_84: grey(0.84),
  kivo_grey_68: grey(0.68),
  kivo_grey_52: grey(0.52),
  kivo_grey_36: grey(0.36),
  kivo_grey_20: grey(0.2),
  kivo_grey_8: grey(0.08),

  kivo_text_primary: '#232425',
  kivo_text_secondary: '#525451',
  kivo_text_tertiary: '#CACACA',
  kivo_text_white: '#FFFFFF',

  white: '#FFFfff',
  black: '#000000',
  overlay: 'rgba(100, 100, 100, 0.6)',
  overlay_darker: 'rgba(0, 0, 0, 0.39)',
  rating_orange: '#E4A70A',
  backgroundColor: '#f6f6f6',
  shadow_android: '#c4c4c4',
  shadow_ios: '#eeeeee',
};

export const commonStyles = {
  shadow: {
    shadowColor: '#333',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.08,
    shadowRadius: 3.84,
    elevation: 4,
  },
  rowWithSpaceBetween: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
} satisfies Record<string, ViewStyle>;

/** The rgba() text of a six-digit #RRGGBB colour. */
export function applyOpacityToHexColor(color: string, opacity: number) {
  const digits = color.replace('#', '');
  const channel = (start: number) => Number.parseInt(digits.slice(start, start + 2), 16);
  return fractions(channel(0), channel(2), channel(4))(Math.min(Math.max(opacity, 0), 1));
}
