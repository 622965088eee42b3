import { type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import PhoneMap, { Marker, PROVIDER_DEFAULT, PROVIDER_GOOGLE } from 'react-native-maps';
import BrandConfig from '@/core/config/tenant';
import type { Point } from './geolocation';

/** The part of the map that is in sight: its centre and its spans in degrees. */
export type Region = Point & { latitudeDelta: number; longitudeDelta: number };

export type MapHandle = {
  showRegion: (region: Region) => void;
  /** Keeps the zoom. */
  moveTo: (centre: Point) => void;
};

export type MapViewProps = {
  ref?: Ref<MapHandle>;
  initialRegion?: Region;
  /** The map follows its changes. */
  region?: Region;
  marker?: Point;
  /** A picture of the place that takes no touches. */
  isStill?: boolean;
  /** The user begins to move the map. */
  onMoveStart?: () => void;
  /** The map has come to rest. */
  onRest?: (region: Region) => void;
  style?: StyleProp<ViewStyle>;
};

const duration = 1000;

export function MapView({ ref, marker, isStill, onMoveStart, onRest, style, ...regions }: MapViewProps) {
  const map = useRef<PhoneMap>(null);
  // Only Google's maps tell whether a finger moves them.
  const isTouched = useRef(false);
  useImperativeHandle(ref, () => ({
    showRegion(region) {
      isTouched.current = false;
      map.current?.animateToRegion(region, duration);
    },
    moveTo(center) {
      isTouched.current = false;
      map.current?.animateCamera({ center }, { duration });
    },
  }));
  return (
    <View
      pointerEvents={isStill ? 'none' : 'auto'}
      onTouchStart={() => {
        isTouched.current = true;
      }}
      style={style}
    >
      <PhoneMap
        {...regions}
        ref={map}
        // The phone's own maps stand in for a build without a key.
        provider={BrandConfig.GOOGLE_API_KEY ? PROVIDER_GOOGLE : PROVIDER_DEFAULT}
        loadingBackgroundColor="lightgray"
        toolbarEnabled={false}
        onRegionChangeStart={(_, { isGesture }) => (isGesture || isTouched.current) && onMoveStart?.()}
        onRegionChangeComplete={onRest}
        style={StyleSheet.absoluteFill}
      >
        {marker && <Marker coordinate={marker} />}
      </PhoneMap>
    </View>
  );
}
