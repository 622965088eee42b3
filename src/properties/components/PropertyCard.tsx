import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { ShadowView } from '@/components/frame/ShadowView';
import { AppImage } from '@/components/media/AppImage';
import { AppText } from '@/components/text/AppText';
import { IconWithLabelAndTitleText } from '@/components/text/IconWithLabelAndTitleText';
import { Line } from '@/components/text/Line';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { IMAGES } from '@/icons/images';
import type { Fact } from './Section';

type PropertyCardProps = {
  name?: string | null;
  pictureUrl?: string | null;
  facts: Fact[];
  /** Stands beside the name, which then has a line of its own. */
  mark?: ReactNode;
  isSelected?: boolean;
  /** Buttons, side by side. */
  children?: ReactNode;
};

/** How communities, buildings and units look in lists. */
export function PropertyCard({
  name,
  pictureUrl,
  facts,
  mark,
  isSelected = false,
  children,
}: PropertyCardProps) {
  const title = (
    <AppText variation="h5" numberOfLines={1} style={styles.name}>
      {name}
    </AppText>
  );
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={[styles.card, isSelected && styles.selected]}>
      {mark !== undefined && (
        <View style={styles.top}>
          {title}
          {mark}
        </View>
      )}
      <View style={styles.content}>
        <Picture url={pictureUrl} />
        <View style={styles.facts}>
          {mark === undefined && title}
          {facts.map(({ label, value, icon }) => (
            <IconWithLabelAndTitleText
              key={label}
              label={label ?? ''}
              icon={icon}
              title={value}
              subTitleNumberOfLines={1}
              containerStyle={styles.fact}
            />
          ))}
        </View>
      </View>
      {children && (
        <>
          <Line style={styles.line} />
          <ButtonRow>{children}</ButtonRow>
        </>
      )}
    </ShadowView>
  );
}

/** A photo, or the default picture when it can't be shown. */
function Picture({ url }: { url?: string | null }) {
  const [failed, setFailed] = useState<string>();
  return (
    <View style={styles.picture}>
      {url && failed === url ? (
        <Image source={IMAGES.kivoPropertyDefault} style={styles.whole} />
      ) : (
        <AppImage source={url} imageProps={{ onError: () => setFailed(url ?? undefined) }} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderColor: KivoColors.white },
  selected: { borderColor: KivoColors.kivo_primary_main },
  top: { flexDirection: 'row', alignItems: 'center', gap: rS(12), marginBottom: rV(12) },
  name: { flex: 1 },
  content: { flexDirection: 'row', gap: rS(14) },
  picture: { width: rS(112), minHeight: rV(124), borderRadius: rS(10), overflow: 'hidden' },
  whole: { width: '100%', height: '100%' },
  facts: { flex: 1, justifyContent: 'space-between', gap: 4 },
  fact: { width: '100%' },
  line: { marginVertical: rV(10) },
});
