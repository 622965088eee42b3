import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { AppState, StyleSheet } from 'react-native';

/** A silent video that covers what it lies in. */
export function LoopingVideo({ source }: { source: number }) {
  const player = useVideoPlayer(source, player => {
    player.loop = true;
    player.muted = true;
    // The user's own music goes on.
    player.audioMixingMode = 'mixWithOthers';
  });

  useEffect(() => {
    player.play();
    // A phone stops it when the application leaves the front, and doesn't start it again.
    const listener = AppState.addEventListener('change', state => state === 'active' && player.play());
    return () => listener.remove();
  }, [player]);

  return (
    <VideoView
      aria-hidden
      player={player}
      contentFit="cover"
      nativeControls={false}
      // Android's other surface ignores the view's edges and the slide of its screen.
      surfaceType="textureView"
      style={styles.whole}
    />
  );
}

const styles = StyleSheet.create({ whole: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' } });
