import { I18nManager } from 'react-native';

// The application decides its direction itself: a right-to-left system language must not mirror it.
I18nManager.allowRTL(false);

export const isRTL = I18nManager.isRTL;

/** Takes effect at the next start. */
export function forceRTL(rtl: boolean) {
  I18nManager.forceRTL(rtl);
}
