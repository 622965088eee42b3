import { lazy, type PropsWithChildren, Suspense, useState } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import BrandConfig from '@/core/config/tenant';
// The log records from the first header on, not only once it is looked at.
import '@/core/networkLog';

const NetworkLoggerModal = lazy(() => import('./NetworkLoggerModal'));

/** The title's place in a header. In development builds a press shows the network log. */
export function TitleArea({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  const [isLogOpen, setIsLogOpen] = useState(false);
  if (!BrandConfig.hasNetworkLogger) return <View style={style}>{children}</View>;
  return (
    <Pressable onPress={() => setIsLogOpen(true)} style={style}>
      {children}
      {isLogOpen && (
        <Suspense>
          <NetworkLoggerModal modalVisible setModalVisible={setIsLogOpen} />
        </Suspense>
      )}
    </Pressable>
  );
}
