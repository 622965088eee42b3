/*
 * Shows a picture in a strip of given height with rounded upper corners, or a placeholder when the
 * url is missing or empty. The strip hides what overflows, so it alone shapes the corners, and the
 * placeholder gets a radius of zero to match.
 */
import { StyleSheet, View } from 'react-native';
import { AppImage } from '@/components/media/AppImage';
import { DefaultNoImage } from '@/components/media/DefaultNoImage';
import { rS } from '@/core/theme/scale';

type EventPictureProps = { url?: string | null; height: number; onError: () => void };

/** The top of an announcement's card. */
export const EventPicture = ({ url, height, onError }: EventPictureProps) => (
  <View style={[styles.strip, { height }]}>
    {url ? <AppImage source={url} imageProps={{ onError }} /> : <DefaultNoImage style={styles.square} />}
  </View>
);

const styles = StyleSheet.create({
  strip: { overflow: 'hidden', borderTopStartRadius: rS(12), borderTopEndRadius: rS(12) },
  square: { borderRadius: 0 },
});
