import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SheetHeading } from '@/components/sheets/SheetHeading';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { gutter } from '@/core/theme/scale';
import { MenuRowChevronIcon } from '@/icons/controls';
import { ExcelIcon, PDFIcon } from '@/icons/general';

type BottomSheetContentProps = {
  texts: Record<'generateReport' | 'selectFileType' | 'pdf' | 'excel', string>;
  onClosePress: () => void;
  onDownloadPDFPress?: () => void;
  onDownloadExcelPress?: () => void;
};

/** The kinds of file that a report can be saved as. */
export function BottomSheetContent({ texts, ...on }: BottomSheetContentProps) {
  return (
    <View style={styles.content}>
      <SheetHeading title={texts.generateReport} onClose={on.onClosePress} />
      <AppText variation="smallText" style={styles.hint}>
        {texts.selectFileType}
      </AppText>
      <TextWithIconAndArrow title={texts.pdf} icon={<PDFIcon />} onPress={on.onDownloadPDFPress} />
      <TextWithIconAndArrow title={texts.excel} icon={<ExcelIcon />} onPress={on.onDownloadExcelPress} />
    </View>
  );
}

type TextWithIconAndArrowProps = { title: string; icon: ReactNode; onPress?: () => void };

const TextWithIconAndArrow = ({ title, icon, onPress }: TextWithIconAndArrowProps) => (
  <Pressable role="button" onPress={onPress} style={[styles.row, styles.kind]}>
    {icon}
    <AppText variation="mediumText" style={styles.title}>
      {title}
    </AppText>
    <MenuRowChevronIcon />
  </Pressable>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: gutter },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  hint: { marginTop: 4, marginBottom: 16 },
  kind: { minHeight: 56, paddingEnd: 8, borderTopWidth: 1, borderColor: KivoColors.kivo_grey_100 },
});
