import { memo, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  type ColorValue,
  type ImageStyle,
  Platform,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { MainHeader } from '@/components/frame/MarketHeader';
import type { PictureProps } from '@/components/Picture';
import { useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { IS_IOS, IS_RTL, rS, rV } from '@/core/theme/scale';
import { BannerZoomIcon } from '@/icons/controls';
import { FilledHeart, OutlineHeart, SharedIcon } from '@/icons/marketplace';
import { AppImage } from './AppImage';
import { DefaultNoImage } from './DefaultNoImage';
import { shareUnit } from './shareLinks';

const SHOWN_MS = 4000;
const height = rV(330);
const shade = 'rgba(0, 0, 0, 0.36)';

// Phones count a row from its left end in either direction, browsers from where it begins.
const isCountedFromLeft = IS_RTL && Platform.OS !== 'web';
const sign = IS_RTL && Platform.OS === 'web' ? -1 : 1;

/** Turns a page into its place in the row, or a place into its page. */
const turned = (page: number, count: number) => (isCountedFromLeft ? count - 1 - page : page);

type BannerHeaderProps = {
  /** The unit that is shared. */
  id?: number;
  hasFavoriteIcon?: boolean;
  isFavourite?: boolean;
  /** A press on the heart by somebody who is signed in to the marketplace. */
  onRightIconPress?: () => void;
  onFavouriteNotLoggedPress?: () => void;
};

type BannerSliderProps = BannerHeaderProps & {
  /** An empty list shows a placeholder. */
  bannerData?: readonly { url?: string | null }[] | null;
  onImagePress?: () => void;
  imageResizeMode?: PictureProps['contentFit'];
  hasZoom?: boolean;
  onZoomPress?: () => void;
  /** Back, share and the heart lie over the pictures. */
  hasHeader?: boolean;
  activeDotColor?: ColorValue;
  inActiveDotColor?: ColorValue;
  dotStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Of each page. */
  styleContainer?: StyleProp<ViewStyle>;
  bannerContainerStyle?: StyleProp<ViewStyle>;
};

/** The pictures at the head of a page, which follow each other by themselves. */
export const BannerSlider = memo(function BannerSlider({
  bannerData,
  onImagePress,
  imageResizeMode = 'cover',
  activeDotColor = KivoColors.kivo_primary_main,
  inActiveDotColor = KivoColors.kivo_primary_light,
  ...props
}: BannerSliderProps) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const scroller = useRef<ScrollView>(null);
  const [active, setActive] = useState(0);
  // The page that comes next by itself; a swipe doesn't change it.
  const [next, setNext] = useState(0);
  // Some servers write a list from which something was taken as an object.
  const pictures = bannerData && !Array.isArray(bannerData) ? [] : bannerData;
  const pages = pictures?.length === 0 ? [{ url: null }] : (pictures ?? []);
  const count = pages.length;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a swipe begins the wait again
  useEffect(() => {
    if (count < 2) return;
    const timer = setTimeout(() => {
      scroller.current?.scrollTo({ x: sign * turned(next % count, count) * width });
      setNext((next + 1) % count);
    }, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [active, next, count, width]);

  // Pictures are large: each loads when its turn is near.
  const isNear = (page: number) =>
    Math.abs(page - active) <= 1 || page === next || (page + 1) % count === next;

  const dot = (isActive: boolean) => [
    styles.dot,
    { backgroundColor: isActive ? activeDotColor : inActiveDotColor },
    props.dotStyle,
  ];

  return (
    <View style={[styles.banner, !!bannerData?.length && styles.shaded, props.bannerContainerStyle]}>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          setActive(turned(Math.round(Math.abs(nativeEvent.contentOffset.x) / width), count))
        }
      >
        {pages.map(({ url }, page) => {
          const Page = onImagePress ? Pressable : View;
          return (
            <Page
              // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
              key={page}
              {...(onImagePress && {
                role: 'button',
                'aria-label': `${t('common.enlarge')} ${page + 1} / ${count}`,
                onPress: () => onImagePress(),
              })}
              style={[{ width, height }, props.styleContainer]}
            >
              {!url && <DefaultNoImage style={styles.noPicture} />}
              {!!url && isNear(page) && (
                <AppImage
                  source={url}
                  imageStyle={props.imageStyle}
                  imageProps={{ contentFit: imageResizeMode }}
                />
              )}
            </Page>
          );
        })}
      </ScrollView>
      {count > 1 && (
        <View style={styles.dots}>
          {pages.map((_, page) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
            <View key={page} style={dot(page === active)} />
          ))}
        </View>
      )}
      {props.hasZoom && (
        <Pressable
          role="button"
          aria-label={t('common.enlarge')}
          hitSlop={4}
          onPress={props.onZoomPress}
          style={[styles.disc, styles.zoom]}
        >
          <BannerZoomIcon />
        </Pressable>
      )}
      {props.hasHeader && <BannerHeader {...props} />}
    </View>
  );
});

function BannerHeader({ id, hasFavoriteIcon, isFavourite = false, ...props }: BannerHeaderProps) {
  const { t } = useTranslation('market');
  const isSignIn = useAppSelector(state => state.authSlice.isSignIn);

  return (
    <MainHeader
      title={t('propertyDetails')}
      styleTitle={styles.title}
      iconProps={{ fill: KivoColors.white }}
      style={styles.header}
      rightCont={
        <>
          <Pressable
            role="button"
            aria-label={t('share')}
            hitSlop={4}
            onPress={() => shareUnit(id)}
            style={styles.disc}
          >
            <SharedIcon width={20} height={20} />
          </Pressable>
          {hasFavoriteIcon && (
            <Pressable
              role="switch"
              aria-label={t('favourite')}
              aria-checked={isFavourite}
              hitSlop={4}
              onPress={isSignIn ? props.onRightIconPress : props.onFavouriteNotLoggedPress}
              style={styles.disc}
            >
              {isFavourite ? (
                <FilledHeart width={20} height={20} />
              ) : (
                <OutlineHeart width={20} height={20} fill={KivoColors.kivo_grey_1000} />
              )}
            </Pressable>
          )}
        </>
      }
    />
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
  shaded: { backgroundColor: shade },
  noPicture: { borderRadius: 0 },
  // A photograph may have any colour: what lies on it brings its own ground.
  dots: {
    position: 'absolute',
    bottom: 10,
    paddingVertical: 5,
    paddingHorizontal: 2,
    borderRadius: 7,
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
    alignSelf: 'center',
    flexDirection: 'row',
    pointerEvents: 'none',
  },
  dot: { width: rS(18), height: 4, borderRadius: 2, marginHorizontal: 5 },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: KivoColors.white,
  },
  zoom: { position: 'absolute', bottom: rS(16), end: rS(16), backgroundColor: shade },
  header: {
    position: 'absolute',
    top: rV(IS_IOS ? 40 : 5),
    start: 0,
    end: 0,
    backgroundColor: 'transparent',
  },
  title: { color: KivoColors.white, textShadowColor: KivoColors.overlay_darker, textShadowRadius: 4 },
});
