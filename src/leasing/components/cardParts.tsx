import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { DocumentItem } from '@/components/media/DocumentItem';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { paddingHorizontal } from '@/components/text/SharedStyles';
import { gutter, phoneWidth, rS, rV, WP } from '@/core/theme/scale';
import { FileIcon } from '@/icons/general';
import type { LegalRepresentative } from '../data/leaseDetails';

/** Stands over a card, with what belongs beside it. */
export const Heading = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.head}>
    <AppText role="heading" variation="mediumButton_black" style={styles.grown}>
      {title}
    </AppText>
    {children}
  </View>
);

type CardHeadProps = PropsWithChildren<{ title?: string | number | null; caption?: string }>;

/** What a card is about, and beside that its status. */
export const CardHead = ({ title, caption, children }: CardHeadProps) => (
  <View style={styles.head}>
    <View style={styles.grown}>
      <AppText variation="h5" numberOfLines={2}>
        {title}
      </AppText>
      {!!caption && <AppText variation="web_caption">{caption}</AppText>}
    </View>
    {children}
  </View>
);

/** The buttons of a card, side by side under a line. */
export const CardFoot = ({ children }: PropsWithChildren) => (
  <>
    <Line style={styles.line} />
    <View style={styles.buttons}>{children}</View>
  </>
);

const tileGap = WP(3);
const tileWidth = Math.floor((phoneWidth - 2 * (gutter + paddingHorizontal + tileGap)) / 3);

/** Within a card, three a row. */
export const DocumentGrid = ({ documents }: Pick<LegalRepresentative, 'documents'>) =>
  !!documents?.length && (
    <View style={styles.grid}>
      {documents.map((document, index) => (
        <DocumentItem key={document.url ?? index} item={document} icon={<FileIcon />} width={tileWidth} />
      ))}
    </View>
  );

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: rS(12), marginBottom: rV(12) },
  grown: { flex: 1, alignSelf: 'center' },
  line: { marginVertical: rV(12) },
  buttons: { flexDirection: 'row', gap: rS(12) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: tileGap, marginTop: rV(16) },
});
