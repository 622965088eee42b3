import type { PropsWithChildren } from 'react';
import { View, type ViewProps } from 'react-native';
import { IS_RTL } from '@/core/theme/scale';
import { keyboardPress } from '@/device/keyboardPress';
import { tapGuard } from '@/device/tapGuard';

// A phone lays the whole window out in one direction; a browser wants to be told where the application begins.
const direction = { dir: IS_RTL ? 'rtl' : 'ltr' } as ViewProps;

/**
 * The outermost view, in the direction of the language. Phones draw no view for it: they would hold every list still
 * below one that keeps a touch to itself, and take the touch from text fields and maps.
 */
export const Directed = ({ children }: PropsWithChildren) => (
  <View {...direction} {...keyboardPress} {...tapGuard} style={{ display: 'contents' }}>
    {children}
  </View>
);
