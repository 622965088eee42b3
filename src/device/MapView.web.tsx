/*
 * Draws a street map on a canvas and lets the user move it by pointer, wheel, buttons and arrow
 * keys. The place in view is kept as a region, a centre with spans in degrees, and each render
 * turns it into a sight, whose scale is in pixels per degree of longitude. Gestures work on the
 * sight, and regionOf turns the result back into a region. A drag in progress changes the state
 * alone; its end, a key, a zoom or a call through the ref goes through rest, which also tells the
 * parent. No streets are drawn and no first rest is reported before the layout has given a width.
 */
import {
  type KeyboardEvent,
  type PointerEvent,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { KivoColors } from '@/core/theme/palette';
import { expectTap } from './doubleTap';
import type { MapViewProps, Region } from './MapView';
import { drawStreets, type Sight, tall } from './streets.web';

/**
 * The tip is at 18, 34 of the box, and the marker's offsets subtract these numbers to put it on
 * the place. The even-odd rule leaves the inner circle open.
 */
const Pin = () => (
  <Svg width={36} height={36} viewBox="0 0 36 36" fill={KivoColors.kivo_system_error_main} fillRule="evenodd">
    <Path d="M18 34C10 28 6 21 6 14a12 12 0 0 1 24 0c0 7-4 14-12 20Zm0-24.5a4.5 4.5 0 1 0 0 9 4.5 4.5 0 0 0 0-9Z" />
  </Svg>
);

const riyadh: Region = { latitude: 24.7136, longitude: 46.6753, latitudeDelta: 0.02, longitudeDelta: 0.02 };

/** The widest sight that still keeps to the region's spans. */
function sightOf({ latitudeDelta, longitudeDelta, ...centre }: Region, width: number, height: number): Sight {
  // A span of zero counts as 0.01 degrees, since dividing by it would make the scale infinite.
  const perLongitude = width / (longitudeDelta || 0.01);
  const perLatitude = latitudeDelta ? height / latitudeDelta : Number.POSITIVE_INFINITY;
  // The second value is the scale at which the height just holds the latitude span. With 400 by
  // 300 pixels and spans of 0.02, the width allows 20000; if tall gives 22000 there, the height
  // allows 15000 × 20000 / 22000, about 13636, and that smaller one wins.
  const scale = Math.min(perLongitude, (perLatitude * perLongitude) / tall({ scale: perLongitude, centre }));
  return { centre, scale, width, height };
}

/**
 * The spans are those of the whole canvas, so a region that went through sightOf can come back
 * wider on one axis: 400 pixels at 13636 are about 0.029 degrees, not 0.02.
 */
const regionOf = (sight: Sight): Region => ({
  ...sight.centre,
  latitudeDelta: sight.height / tall(sight),
  longitudeDelta: sight.width / sight.scale,
});

/** How far east and north a key moves the map, in parts of what is in sight. */
const steps: Record<string, [number, number] | undefined> = {
  ArrowLeft: [-0.2, 0],
  ArrowRight: [0.2, 0],
  ArrowUp: [0, 0.2],
  ArrowDown: [0, -0.2],
};

/** A map drawn here, without any service: it can be dragged, zoomed and marked like the phones' maps. */
export function MapView({
  ref,
  initialRegion = riyadh,
  region,
  marker,
  isStill,
  onMoveStart,
  onRest,
  style,
}: MapViewProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [shown, setShown] = useState(region ?? initialRegion);
  // Where the pointer went down and what was in sight then; null while nothing is dragged.
  const grip = useRef<{ x: number; y: number; sight: Sight } | null>(null);
  const sight = sightOf(shown, size.width, size.height);
  const isReady = size.width > 0;

  const rest = (next: Region) => {
    setShown(next);
    onRest?.(next);
  };
  // Without a dependency list the handle is renewed after each render, so moveTo keeps the spans
  // shown now and not those of the first render.
  useImperativeHandle(ref, () => ({
    showRegion: rest,
    moveTo: centre => rest({ ...shown, ...centre }),
  }));
  const firstRest = useEffectEvent(() => onRest?.(regionOf(sight)));

  // Compares by identity: a parent that passes a new object with each render puts the map back
  // each time.
  useEffect(() => {
    if (region) setShown(region);
  }, [region]);

  useEffect(() => {
    if (isReady) firstRest();
  }, [isReady]);

  useEffect(() => {
    const context = canvas.current?.getContext('2d');
    if (!canvas.current || !context || !isReady) return;
    const density = window.devicePixelRatio;
    // Setting a canvas's width or height clears it and resets its transform, so the scaling below
    // doesn't add up from one drawing to the next.
    canvas.current.width = size.width * density;
    canvas.current.height = size.height * density;
    context.scale(density, density);
    drawStreets(context, sightOf(shown, size.width, size.height));
  }, [shown, size, isReady]);

  // The centre stays, and a factor of 2 halves both spans.
  function zoom(factor: number) {
    rest(regionOf({ ...sight, scale: sight.scale * factor }));
  }

  function pressKey(event: KeyboardEvent) {
    const step = steps[event.key];
    if (!step) return;
    // Keeps the arrows from scrolling the page as well. Other keys have returned by now and keep
    // their usual effect.
    event.preventDefault();
    onMoveStart?.();
    const [east, north] = step;
    const { latitude, longitude, ...spans } = regionOf(sight);
    rest({
      ...spans,
      latitude: latitude + north * spans.latitudeDelta,
      longitude: longitude + east * spans.longitudeDelta,
    });
  }

  // Measures from the start of the drag and not from the last move, so rounding doesn't build up.
  // At a scale of 20000, 100 pixels to the right take the centre 0.005 degrees west. Without a
  // grip there is no result, so mere hovering moves nothing.
  function dragged({ clientX, clientY }: PointerEvent) {
    if (!grip.current) return undefined;
    const { x, y, sight: from } = grip.current;
    const centre = {
      latitude: from.centre.latitude + (clientY - y) / tall(from),
      longitude: from.centre.longitude - (clientX - x) / from.scale,
    };
    return regionOf({ ...from, centre });
  }

  function release(event: PointerEvent) {
    // Has to come before the grip is cleared, which dragged reads.
    const next = dragged(event);
    grip.current = null;
    if (next) rest(next);
  }

  const coordinates = `${shown.latitude.toFixed(5)}, ${shown.longitude.toFixed(5)}`;

  return (
    <View
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      // Without its size, a map can't tell where it was touched.
      style={[styles.map, (isStill || !isReady) && styles.still, style]}
    >
      <canvas
        ref={canvas}
        role="img"
        aria-label={[shown.latitude, shown.longitude].map(degrees => degrees.toFixed(5)).join(', ')}
        tabIndex={isStill ? -1 : 0}
        onKeyDown={pressKey}
        style={{ width: '100%', height: '100%', touchAction: 'none', cursor: 'grab' }}
        onPointerDown={event => {
          // The canvas goes on getting the moves and the release when the pointer leaves it;
          // otherwise a drag could stay open.
          event.currentTarget.setPointerCapture(event.pointerId);
          grip.current = { x: event.clientX, y: event.clientY, sight };
          onMoveStart?.();
        }}
        onPointerMove={event => {
          const next = dragged(event);
          if (next) setShown(next);
        }}
        onPointerUp={release}
        onPointerCancel={release}
        onWheel={({ deltaY }) => zoom(deltaY < 0 ? 1.25 : 0.8)}
      />
      {marker && isReady && (
        <View
          style={[
            styles.pin,
            {
              // A place on the ground: it does not mirror.
              left: size.width / 2 + (marker.longitude - shown.longitude) * sight.scale - 18,
              top: size.height / 2 - (marker.latitude - shown.latitude) * tall(sight) - 34,
            },
          ]}
        >
          <Pin />
        </View>
      )}
      <View style={styles.position}>
        <span style={{ ...lettering, fontSize: 10 }}>{coordinates}</span>
      </View>
      {!isStill && (
        <View style={styles.zoom}>
          <ZoomButton sign="+" onPress={() => zoom(2)} />
          <ZoomButton sign="−" onPress={() => zoom(0.5)} />
        </View>
      )}
    </View>
  );
}

const ZoomButton = ({ sign, onPress }: { sign: string; onPress: () => void }) => (
  <Pressable
    role="button"
    aria-label={sign}
    onPress={() => {
      expectTap();
      onPress();
    }}
    style={styles.button}
  >
    <span style={{ ...lettering, fontSize: 20 }}>{sign}</span>
  </Pressable>
);

const lettering = {
  direction: 'ltr',
  fontFamily: 'sans-serif',
  color: KivoColors.kivo_text_primary,
} as const;

/**
 * The zoom column is 44 + 4 + 44 = 92 high, so a top margin of -46 centres it.
 */
const styles = StyleSheet.create({
  map: { overflow: 'hidden', backgroundColor: 'lightgray' },
  still: { pointerEvents: 'none' },
  pin: { position: 'absolute', pointerEvents: 'none' },
  position: {
    position: 'absolute',
    top: '50%',
    alignSelf: 'center',
    marginTop: 8,
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
    pointerEvents: 'none',
  },
  zoom: { position: 'absolute', top: '50%', end: 12, gap: 4, marginTop: -46 },
  button: {
    width: 44,
    height: 44,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: KivoColors.white,
  },
});
