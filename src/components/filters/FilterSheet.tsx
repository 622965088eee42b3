import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ScrollView } from 'react-native-actions-sheet';
import { CloseButton } from '@/components/buttons/IconButton';

import { ChoiceMark } from '@/components/inputs/ChoiceMark';
import { FieldGlyph } from '@/components/inputs/FieldGlyph';
import { closeSheet, openSheet, SheetModal } from '@/components/sheets/SheetModal';
import { Text } from '@/components/Text';
import { Line } from '@/components/text/Line';
import BrandConfig from '@/core/config/tenant';
import { KivoFontFamily } from '@/core/theme/palette';
import { gutter, HP, rF, rV } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { FilterTriangleIcon } from '@/icons/controls';

type FilterSheetProps = {
  id: string;
  title: string;
  /** Stands on the button between its two icons. */
  buttonTitle?: string;
  disabled?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
  /** Without it the sheet has no buttons at its foot. */
  onApply?: () => void;
  applyDisabled?: boolean;
  onClear?: () => void;
};

/** A button and the sheet that it opens: a title, rows that scroll, and Clear and Apply always in sight. */
export function FilterSheet({ id, title, buttonTitle, children, ...props }: FilterSheetProps) {
  const { t } = useTranslation();
  return (
    <>
      <Pressable
        role="button"
        aria-label={title}
        disabled={props.disabled}
        hitSlop={6}
        onPress={() => void openSheet(id)}
        style={[styles.button, props.buttonStyle]}
      >
        <FilterTriangleIcon width={theme.iconSize - 1} height={theme.iconSize - 1} fill={theme.black} />
        {!!buttonTitle && <Text numberOfLines={1}>{buttonTitle}</Text>}
        <FieldGlyph name="chevron-down" size={12} color={theme.black} />
      </Pressable>
      <SheetModal id={id} style={styles.panel}>
        <View style={styles.header}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <CloseButton onPress={() => void closeSheet(id)}>
            <FieldGlyph name="times" size={theme.iconSize} color={theme.black} />
          </CloseButton>
        </View>
        <ScrollView style={styles.rows}>{children}</ScrollView>
        {props.onApply && (
          <>
            <Line style={styles.line} />
            <View style={styles.footer}>
              <FootButton title={t('common.clearFilter')} onPress={props.onClear} />
              <FootButton
                title={t('common.apply')}
                onPress={props.onApply}
                disabled={props.applyDisabled}
                style={styles.apply}
              />
            </View>
          </>
        )}
      </SheetModal>
    </>
  );
}

type FootButtonProps = {
  title: string;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

const FootButton = ({ title, onPress, disabled, style }: FootButtonProps) => (
  <Pressable
    role="button"
    disabled={disabled}
    onPress={onPress}
    style={[styles.footButton, style, disabled && styles.disabled]}
  >
    <Text style={styles.footLabel}>{title}</Text>
  </Pressable>
);

/** The mark of a row; the row itself takes the press. */
export const RowMark = ({ checked, round }: { checked: boolean; round?: boolean }) => (
  <ChoiceMark
    role={round ? 'radio' : 'checkbox'}
    round={round}
    size={20}
    borderRadius={3}
    checked={checked}
    uncheckedColor={theme.tabInactiveColor}
  />
);

const primary = BrandConfig.primaryColor;

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    marginStart: 8,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: theme.light,
    backgroundColor: theme.whiteColor,
  },
  panel: { borderTopStartRadius: 20, borderTopEndRadius: 20 },
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: gutter, paddingVertical: rV(12) },
  title: { flex: 1, fontFamily: KivoFontFamily.primaryFont700, fontSize: rF(18), color: theme.black },
  // The sheet ignores a greatest height of its own. With its title and its buttons it takes 90% of the window.
  rows: { flexShrink: 1, maxHeight: HP(67) },
  line: { marginTop: rV(10) },
  footer: { flexDirection: 'row', gap: 12, paddingHorizontal: gutter, paddingVertical: rV(15) },
  footButton: { flex: 1, height: 47, alignItems: 'center', justifyContent: 'center', borderRadius: 9 },
  apply: { backgroundColor: theme.primaryOverlay },
  disabled: { opacity: 0.5 },
  footLabel: { color: primary, fontWeight: '600', fontSize: rF(15) },
});
