/*
 * Lays out an offer's page, with a picture on top and the children scrolling below it. The scroll
 * position goes into a shared value, from which an animated style shifts the picture down, so that
 * it seems to move more slowly than the content. One derived `url` decides between the offer's
 * picture and a fixed image, and the zoom button and the slider depend on it as well.
 */
import zoomPicture from '@assets/images/zoomIcon.webp';
import { type PropsWithChildren, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { ImageSlider } from '@/components/media/ImageSlider';
import { Picture } from '@/components/Picture';
import { KivoColors } from '@/core/theme/palette';
import { gutter, HP, rV } from '@/core/theme/scale';
import { IMAGES } from '@/icons/images';

const PICTURE_HEIGHT = HP(40);
/** While the page scrolls this far, the picture lags behind by `LAG`. */
const WAY = PICTURE_HEIGHT + 1300;
const LAG = 100;

/** A page that scrolls under the offer's picture. */
export function OfferPage({ image, children }: PropsWithChildren<{ image?: string | null }>) {
  const { t } = useTranslation();
  // Holds the address that failed, not a flag, so a different `image` gets its own attempt without
  // any reset.
  const [failed, setFailed] = useState<string>();
  const [isZoomed, setIsZoomed] = useState(false);
  // A missing, empty or failed address becomes undefined, which also takes away the zoom button.
  const url = image && image !== failed ? image : undefined;

  const scrolled = useSharedValue(0);
  // Runs as a worklet on the UI thread, so scrolling moves the picture without rendering the
  // component again.
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrolled.value = contentOffset.y;
  });
  // The shift grows in proportion to the scrolling: half of `WAY` gives 50, and all of it gives
  // 100. `Math.min` holds it there, however long the page is.
  const lag = useAnimatedStyle(() => ({
    transform: [{ translateY: (Math.min(scrolled.value, WAY) * LAG) / WAY }],
  }));

  return (
    <Animated.ScrollView bounces={false} onScroll={onScroll} scrollEventThrottle={16}>
      <View style={styles.frame}>
        <Animated.View style={[StyleSheet.absoluteFill, lag]}>
          {url ? (
            <Picture
              source={url}
              contentFit="cover"
              onError={() => setFailed(url)}
              style={StyleSheet.absoluteFill}
            />
          ) : (
            <Picture source={IMAGES.eventCalendar} contentFit="contain" style={styles.standIn} />
          )}
        </Animated.View>
        {url && (
          <Pressable
            role="button"
            aria-label={t('common.photo')}
            onPress={() => setIsZoomed(true)}
            style={styles.zoom}
          >
            <Picture source={zoomPicture} style={styles.zoomPicture} />
          </Pressable>
        )}
      </View>
      <View style={styles.content}>{children}</View>
      <ImageSlider media={[{ url }]} isModalVisible={isZoomed} setIsModalVisible={setIsZoomed} />
    </Animated.ScrollView>
  );
}

/**
 * The frame's `overflow: 'hidden'` cuts the lagging picture off at the lower edge; without it, the
 * picture would slide behind the content.
 */
const styles = StyleSheet.create({
  // The rest of its height is the header's.
  frame: { height: 0.7 * PICTURE_HEIGHT, overflow: 'hidden', backgroundColor: KivoColors.kivo_grey_100 },
  standIn: { width: 64, height: '100%', alignSelf: 'center' },
  zoom: {
    position: 'absolute',
    bottom: 10,
    end: gutter,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: KivoColors.white,
  },
  zoomPicture: { width: 22, height: 22 },
  content: { gap: rV(16), padding: gutter, paddingBottom: HP(20) },
});
