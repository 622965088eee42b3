import { NavigationRouteContext } from '@react-navigation/native';
import { type PropsWithChildren, type Ref, useContext } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import BrandConfig from '@/core/config/tenant';
import { noPageFoundScreenList } from '@/core/notFound';
import { useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter, IS_IOS } from '@/core/theme/scale';
import { LegacySharedStyles } from '@/core/theme/sharedStyles';
import { EdgesAreFree, useFreeEdges } from './freeEdges';
import PageNotFoundScreen from './PageNotFoundScreen';

type SafeViewProps = PropsWithChildren<{
  style?: StyleProp<ViewStyle>;
  hasPaddingHorizontal?: boolean;
  hasMarginHorizontal?: boolean;
  /** For a screen beside whose item others on like paths are read: their answers take the client's flag back. */
  isMissing?: boolean;
  ref?: Ref<View>;
}>;

/** The frame of a screen. It shows the not-found view while the item of a details screen doesn't exist. */
export function SafeView({
  children,
  style,
  hasPaddingHorizontal,
  hasMarginHorizontal,
  isMissing,
  ref,
}: SafeViewProps) {
  const { t } = useTranslation();
  const isNotFound = useAppSelector(state => state.globalReducer.showNotFoundScreen);
  const route = useContext(NavigationRouteContext);
  const details = noPageFoundScreenList.find(({ routeName }) => routeName === route?.name);
  const edges = useFreeEdges();
  const frame = [
    styles.frame,
    hasPaddingHorizontal && LegacySharedStyles.paddingHorizontal,
    hasMarginHorizontal && styles.margin,
    style,
    styles.clear,
  ];
  const { backgroundColor = KivoColors.white } = StyleSheet.flatten<ViewStyle>([style]);

  if ((isNotFound || isMissing) && details) {
    return (
      <View ref={ref} style={[styles.frame, { backgroundColor }]}>
        <View style={frame}>
          <PageNotFoundScreen headerTitle={t(details.headerTitle)} />
        </View>
      </View>
    );
  }

  const content = (
    <EdgesAreFree value={true}>
      <View style={frame}>{children}</View>
    </EdgesAreFree>
  );
  return (
    <View ref={ref} style={[styles.frame, { backgroundColor }, edges]}>
      {BrandConfig.backgroundPath && <Image source={BrandConfig.backgroundPath} style={styles.picture} />}
      {/* On iOS a screen's own spaces count twice. */}
      {IS_IOS ? <View style={frame}>{content}</View> : content}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  margin: { marginHorizontal: gutter },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  clear: { alignSelf: 'stretch', backgroundColor: 'transparent' },
});
