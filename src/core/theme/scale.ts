import { Dimensions, PixelRatio, Platform, StatusBar } from 'react-native';
import BrandConfig from '@/core/config/tenant';

export { isRTL as IS_RTL } from '@/device/direction';

export const IS_IOS = Platform.OS === 'ios';
export const IS_ANDROID = Platform.OS === 'android';

const design = { width: 375, height: 812 };
/** A browser window on a desk is far wider than the phones that the design is drawn for. */
const widestPhone = 480;

function windowSize() {
  const { width, height } = Dimensions.get('window');
  return { width: Platform.OS === 'web' ? Math.min(width, widestPhone) : width, height };
}

const { width: phoneWidth, height: phoneHeight } = windowSize();

export { phoneHeight, phoneWidth };

const diagonal = Math.hypot(phoneWidth, phoneHeight);

export const ScreenOptions = {
  StatusBarHeight: StatusBar.currentHeight ?? 0,
  HalfScreen: phoneWidth / 2 - 15,
  CURRENT_RESOLUTION: diagonal,
  DesignResolution: design,
};

export const rS = (length: number) => (length * phoneWidth) / design.width;
export const rV = (length: number) => (length * phoneHeight) / design.height;

/** A font size; what is not a number comes back as it is, so that a text without a size stays without one. */
export function rF<T extends number | string | undefined>(size: T): T extends number ? number : T;
export function rF(size: number | string | undefined) {
  const value = typeof size === 'string' && size.trim() !== '' ? Number(size) : size;
  return typeof value === 'number' && !Number.isNaN(value) ? rS(value) * BrandConfig.fontScale : size;
}

export const rsMatch = (android: number, ios: number) => rS(IS_ANDROID ? android : ios);
export const rvMatch = (android: number, ios: number) => rV(IS_ANDROID ? android : ios);

export const PixelPerfect = (length: number) => (length * diagonal) / Math.hypot(design.width, design.height);

/** The distance of a page's content from its sides. */
export const gutter = rS(20);

const percentOf = (size: number, percent: number | string) =>
  PixelRatio.roundToNearestPixel((size * Number.parseFloat(String(percent))) / 100);

/** Percentages of the window as it is now. */
export const WP = (percent: number | string) => percentOf(windowSize().width, percent);
export const HP = (percent: number | string) => percentOf(windowSize().height, percent);

export function norm(size: number) {
  const scaled = Math.round(PixelRatio.roundToNearestPixel((size * phoneWidth) / 320));
  return IS_ANDROID ? scaled - 2 : scaled;
}
