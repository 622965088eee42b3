/*
 * Shows a list of pictures over the whole screen, one at a time, with dots to jump between them.
 * `Viewer` is mounted only while the modal is visible, so each opening starts at `imageIndex` and
 * unzoomed. The index is React state, while scale and offset are shared values that the gestures
 * write and the animated style turns into a transform. A pan or pinch first records where the
 * picture stood, and its end decides whether the picture stays, settles back, gives way to another
 * or closes the viewer.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '@/components/alerts/Modal';
import { CloseButton } from '@/components/buttons/IconButton';
import { Picture } from '@/components/Picture';
import { Spinner } from '@/components/Spinner';
import { Text } from '@/components/Text';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rF, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { expectTap } from '@/device/doubleTap';
import { icon } from '@/icons/Drawing';

const CloseMark = icon({ size: [24, 24], ink: 'white', draw: 'x' });

/** A stored picture, or one that is still only on the phone. */
type Shown = { url?: string | null; path?: string | null; uri?: string | null };

type ImageSliderProps = {
  /**
   * The first non-empty one of `url`, `path` and `uri` is shown, in that order.
   */
  media: Shown[];
  /** The picture that is shown first. */
  imageIndex?: number;
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
};

/** Pictures one by one over the whole screen. */
export function ImageSlider({ media, imageIndex = 0, isModalVisible, setIsModalVisible }: ImageSliderProps) {
  const close = () => setIsModalVisible(false);
  return (
    <Modal visible={isModalVisible} animationType="slide" onRequestClose={close}>
      <GestureHandlerRootView style={styles.ground}>
        {isModalVisible && <Viewer media={media} start={imageIndex} onClose={close} />}
      </GestureHandlerRootView>
    </Modal>
  );
}

const ZOOMED = 2.5;
/**
 * Upper bound for a pinch: from a held scale of 2.5 a factor of 3 would give 7.5 and is cut to 5.
 */
const LARGEST = 5;
/** How far a finger must travel for more than a twitch. */
const PULL = 70;

type ViewerProps = { media: Shown[]; start: number; onClose: () => void };

function Viewer({ media, start, onClose }: ViewerProps) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  // `start` is read on mount only; a later change of it does not move an open viewer.
  const [index, setIndex] = useState(start);
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  // Where the picture stood when the fingers came down.
  const held = useSharedValue({ scale: 1, x: 0, y: 0 });

  // Brings the picture back to full view and centre. It also ends a pull that was too short to
  // count.
  function settle() {
    scale.value = withTiming(1);
    x.value = withTiming(0);
    y.value = withTiming(0);
  }

  // Used by both swipes and dots. An index outside the list settles the current picture instead of
  // wrapping round.
  function show(next: number) {
    if (next < 0 || next >= media.length) return settle();
    // The new picture comes in from the side that the finger pulled it from.
    const side = next > index === IS_RTL ? -1 : 1;
    // `Slide` is keyed by the index, so this mounts a new one with its own loading state.
    setIndex(next);
    // Set without animation, so that the new picture does not start with the zoom of the old one.
    scale.value = 1;
    y.value = 0;
    // The jump must come before the animation, which starts from the current value. Left to right
    // on a screen 400 wide, the next picture starts at 400 and the previous one at -400, and both
    // run to 0.
    x.value = side * width;
    x.value = withTiming(0);
  }

  /** A zoomed picture stays on the screen. */
  function keepInSight() {
    // Scaling grows the picture equally on both sides, so half the extra size is the furthest it
    // may shift before its frame leaves a gap. At scale 2 and width 400 that is 200: an offset of
    // 260 returns to 200. At scale 1 it is 0.
    const within = (offset: number, side: number) => {
      const most = ((scale.value - 1) * side) / 2;
      return withTiming(Math.min(Math.max(offset, -most), most));
    };
    x.value = within(x.value, width);
    y.value = within(y.value, height);
  }

  // Gestures report their movement since they began, so it has to be applied to the starting
  // values: with x held at 30, a translation of 50 gives 80.
  function hold() {
    held.value = { scale: scale.value, x: x.value, y: y.value };
  }

  // The handlers run on the JS thread because they call ordinary functions that set React state.
  const pan = Gesture.Pan()
    .runOnJS(true)
    .onStart(hold)
    .onUpdate(({ translationX, translationY }) => {
      x.value = held.value.x + translationX;
      y.value = held.value.y + translationY;
    })
    .onEnd(({ translationX, translationY }) => {
      // While zoomed, a pan only moves the picture about; it neither changes nor closes it.
      if (scale.value > 1) return keepInSight();
      // The longer direction decides. Left to right, a pull of -90 sideways shows the next
      // picture, one of 60 stays below `PULL` and settles, and 90 up or down closes the viewer.
      // Right to left, the sideways directions swap.
      const isSideways = Math.abs(translationX) > Math.abs(translationY);
      if (isSideways && Math.abs(translationX) > PULL) show(index + (translationX > 0 === IS_RTL ? 1 : -1));
      else if (!isSideways && Math.abs(translationY) > PULL) onClose();
      else settle();
    });

  const pinch = Gesture.Pinch()
    .runOnJS(true)
    .onStart(hold)
    .onUpdate(({ scale: factor }) => {
      scale.value = Math.min(held.value.scale * factor, LARGEST);
    })
    .onEnd(() => {
      // Only a picture made smaller than full view springs back; a larger scale is kept.
      if (scale.value < 1) settle();
    });

  const doubleTap = Gesture.Tap()
    .runOnJS(true)
    .numberOfTaps(2)
    .enabled(!IS_RTL)
    .onEnd(() => {
      if (scale.value > 1) settle();
      else scale.value = withTiming(ZOOMED);
    });

  // The offsets come before the scale so that they stay in screen points. The other way round, at
  // scale 2.5 a move of 10 would shift the picture by 25.
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }],
  }));

  // Undefined for an empty list, in which case `Slide` gets no address and says so in words.
  const shown = media[index];
  return (
    <>
      <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, doubleTap)}>
        <Animated.View style={[styles.ground, place]}>
          <Slide key={index} uri={shown?.url || shown?.path || shown?.uri} />
        </Animated.View>
      </GestureDetector>
      <SliderFooterComponent imageIndex={index} length={media.length} onSelect={show} />
      <CloseButton onPress={onClose} style={[styles.close, { top: top + 8 }]}>
        <CloseMark />
      </CloseButton>
    </>
  );
}

function Slide({ uri }: { uri?: string | null }) {
  const { t } = useTranslation();
  // Without an address nothing is loaded and the message appears at once. While loading, the
  // spinner is drawn beside the mounted picture, since it is the picture that reports `onLoad` or
  // `onError`.
  const [state, setState] = useState<'loading' | 'shown' | 'unreadable'>(uri ? 'loading' : 'unreadable');
  return (
    <View style={styles.picture}>
      {state === 'unreadable' ? (
        <Text style={styles.words}>{t('documentPicker.unreadable')}</Text>
      ) : (
        <Picture
          alt={t('common.photo')}
          source={uri}
          contentFit="contain"
          onLoad={() => setState('shown')}
          onError={() => setState('unreadable')}
          style={StyleSheet.absoluteFill}
        />
      )}
      {state === 'loading' && <Spinner color={KivoColors.white} />}
    </View>
  );
}

/**
 * `imageIndex` counts from 0 but the spoken labels from 1: the first of three dots reads "1 / 3".
 */
type SliderFooterProps = { imageIndex: number; length: number; onSelect?: (index: number) => void };

/** A dot for every picture. */
export const SliderFooterComponent = ({ imageIndex, length, onSelect }: SliderFooterProps) => (
  <View style={styles.dots}>
    {Array.from({ length }, (_, index) => index).map(index => (
      <Pressable
        key={index}
        role="button"
        aria-label={`${index + 1} / ${length}`}
        aria-current={index === imageIndex}
        hitSlop={{ top: 15, bottom: 15, left: 4, right: 4 }}
        onPress={() => {
          // The next dot is that close.
          expectTap();
          onSelect?.(index);
        }}
        style={[styles.dot, index === imageIndex && styles.currentDot]}
      />
    ))}
  </View>
);

/**
 * Half the size as radius makes the square a circle.
 */
const dot = (size: number, backgroundColor: string) => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  backgroundColor,
});

const styles = StyleSheet.create({
  ground: { flex: 1, overflow: 'hidden', backgroundColor: theme.black },
  // The fingers are for the frame: a browser would drag the picture itself away.
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  words: { color: KivoColors.white, fontSize: rF(14), paddingHorizontal: 24 },
  close: {
    position: 'absolute',
    end: 8,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dots: {
    position: 'absolute',
    bottom: 30,
    start: 0,
    end: 0,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  dot: dot(WP(3.5), '#004256'),
  currentDot: dot(WP(4), KivoColors.kivo_primary_main),
});
