import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebPageProps } from './WebPage';

export function WebPage({ uri, title, loading, onError }: WebPageProps) {
  const [loaded, setLoaded] = useState<string>();
  const fail = useEffectEvent(onError);

  // A frame doesn't tell of its failures. Of another origin's page only a lost connection shows here.
  useEffect(() => {
    fetch(uri, { method: 'HEAD', mode: 'no-cors' }).then(
      ({ status }) => status >= 400 && fail(),
      () => fail(),
    );
  }, [uri]);

  return (
    <View style={{ flex: 1 }}>
      <iframe src={uri} title={title} onLoad={() => setLoaded(uri)} style={{ flex: 1, border: 0 }} />
      {loaded !== uri && <View style={StyleSheet.absoluteFill}>{loading}</View>}
    </View>
  );
}
