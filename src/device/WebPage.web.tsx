import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebPageProps } from './WebPage';

export function WebPage({ uri, title, loading }: WebPageProps) {
  const [loaded, setLoaded] = useState<string>();
  return (
    <View style={{ flex: 1 }}>
      <iframe src={uri} title={title} onLoad={() => setLoaded(uri)} style={{ flex: 1, border: 0 }} />
      {loaded !== uri && <View style={StyleSheet.absoluteFill}>{loading}</View>}
    </View>
  );
}
