import { useEffect, useRef, useState } from 'react';
import {
  type ColorValue,
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rS, rV } from '@/core/theme/scale';
import { AppImage } from './AppImage';
import { DefaultNoImage } from './DefaultNoImage';

const SHOWN_MS = 4000;
const height = rV(330);

// Phones count a row from its left end in either direction, browsers from where it begins.
const isCountedFromLeft = IS_RTL && Platform.OS !== 'web';
const sign = IS_RTL && Platform.OS === 'web' ? -1 : 1;

type BannerSliderProps = {
  /** An empty list shows a placeholder. */
  bannerData: readonly { url?: string | null }[];
  activeDotColor?: ColorValue;
  inActiveDotColor?: ColorValue;
  styleContainer?: StyleProp<ViewStyle>;
};

/** The pictures at the head of a page, which follow each other by themselves. */
export function BannerSlider({
  bannerData,
  activeDotColor = KivoColors.kivo_primary_main,
  inActiveDotColor = KivoColors.kivo_primary_light,
  styleContainer,
}: BannerSliderProps) {
  const { width } = useWindowDimensions();
  const scroller = useRef<ScrollView>(null);
  const [active, setActive] = useState(0);
  const count = bannerData.length;
  // Turning a page into its place in the row, or a place into its page.
  const turned = (page: number) => (isCountedFromLeft ? count - 1 - page : page);

  useEffect(() => {
    if (count < 2) return;
    const next = (active + 1) % count;
    const place = isCountedFromLeft ? count - 1 - next : next;
    const timer = setTimeout(() => scroller.current?.scrollTo({ x: sign * place * width }), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [active, count, width]);

  return (
    <View style={[styles.banner, styleContainer]}>
      {count === 0 ? (
        <DefaultNoImage style={styles.noPicture} />
      ) : (
        <ScrollView
          ref={scroller}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) =>
            setActive(turned(Math.round(Math.abs(nativeEvent.contentOffset.x) / width)))
          }
        >
          {bannerData.map(({ url }, page) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
            <View key={page} style={{ width, height }}>
              {/* Pictures are large: the others load when their turn is near. */}
              {Math.abs(page - active) <= 1 && <AppImage source={url} />}
            </View>
          ))}
        </ScrollView>
      )}
      {count > 1 && (
        <View style={styles.dots}>
          {bannerData.map((_, page) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
              key={page}
              style={[styles.dot, { backgroundColor: page === active ? activeDotColor : inActiveDotColor }]}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    height,
    overflow: 'hidden',
    borderBottomStartRadius: rS(16),
    borderBottomEndRadius: rS(16),
    backgroundColor: KivoColors.kivo_grey_100,
  },
  noPicture: { borderRadius: 0 },
  dots: { position: 'absolute', bottom: 15, alignSelf: 'center', flexDirection: 'row' },
  dot: { width: rS(18), height: 4, borderRadius: 2, marginHorizontal: 5 },
});
