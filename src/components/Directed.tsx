import type { PropsWithChildren } from 'react';
import { View, type ViewProps } from 'react-native';
import { IS_RTL } from '@/core/theme/scale';
import { keyboardPress } from '@/device/keyboardPress';
import { tapGuard } from '@/device/tapGuard';

// A phone lays the whole window out in one direction; a browser wants to be told where the application begins.
const direction = { dir: IS_RTL ? 'rtl' : 'ltr' } as ViewProps;

/** The outermost view, in the direction of the language. */
export const Directed = ({ children }: PropsWithChildren) => (
  <View {...direction} {...keyboardPress} {...tapGuard} style={{ flex: 1 }}>
    {children}
  </View>
);
