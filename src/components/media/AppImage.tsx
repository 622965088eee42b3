/*
 * Shows a picture from an address in one of three ways: a fallback when there is no source, a
 * small centred drawing for SVG files, and otherwise a photograph that fills its area. A second
 * component lays a spinner over a photograph while it loads. Both fill their parent, so the parent
 * has to have a size.
 */
import { type ReactNode, useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture, type PictureProps } from '@/components/Picture';
import { Spinner } from '@/components/Spinner';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { DefaultNoImage } from './DefaultNoImage';

type AppImageProps = {
  source?: string | { uri?: string | null } | null;
  /** Shown when there is no source at all. */
  fallback?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  fallbackContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Reaches only the built-in placeholder; a fallback of the caller's own gets just the container
   * style.
   */
  fallbackImageStyle?: StyleProp<ImageStyle>;
  /**
   * Photographs take all of these except the style, drawings only onError.
   */
  imageProps?: PictureProps;
};

/** Any picture of the platform: drawings and photographs. */
export function AppImage({
  source,
  fallback,
  containerStyle,
  imageStyle,
  fallbackContainerStyle,
  fallbackImageStyle,
  imageProps,
}: AppImageProps) {
  if (!source) {
    return (
      <View style={[styles.area, styles.centred, fallbackContainerStyle]}>
        {fallback ?? <DefaultNoImage imageStyle={[styles.fallbackPicture, fallbackImageStyle]} />}
      </View>
    );
  }
  // A source object without an address has passed the check above, so it shows an empty picture
  // and not the fallback.
  const uri = (typeof source === 'string' ? source : source.uri) ?? undefined;
  if (uri?.endsWith('.svg')) {
    // Only width and height are taken from the image style, each with its own default: { width: 50
    // } gives 50 by rS(30).
    const { width = rS(30), height = rS(30) } = StyleSheet.flatten(imageStyle) ?? {};
    return (
      <View style={[styles.area, styles.centred, styles.drawingGround, containerStyle]}>
        <Picture source={uri} contentFit="contain" onError={imageProps?.onError} style={{ width, height }} />
      </View>
    );
  }
  // The caller's props come after contentFit and may replace "cover", as the banner does; the
  // style comes last and wins over theirs.
  return (
    <View style={[styles.area, containerStyle]}>
      <Picture source={uri} contentFit="cover" {...imageProps} style={[styles.whole, imageStyle]} />
    </View>
  );
}

type AppImageLoadingProps = { imageURL?: string | null; style?: StyleProp<ViewStyle> };

/** A picture under a spinner that stays until it has arrived. */
export function AppImageLoading({ imageURL, style }: AppImageLoadingProps) {
  // Starts as true so that the spinner is there from the first render; a later load raises it
  // again.
  const [isLoading, setIsLoading] = useState(true);
  return (
    <View style={[styles.area, style]}>
      <Picture
        source={imageURL ?? undefined}
        contentFit="cover"
        onLoadStart={() => setIsLoading(true)}
        onLoadEnd={() => setIsLoading(false)}
        style={styles.whole}
      />
      {isLoading && <Spinner style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { width: '100%', height: '100%', overflow: 'hidden' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  whole: { width: '100%', height: '100%' },
  drawingGround: { backgroundColor: KivoColors.kivo_grey_100 },
  fallbackPicture: { width: rS(35), height: rS(35) },
});
