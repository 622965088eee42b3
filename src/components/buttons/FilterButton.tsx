import { useTranslation } from 'react-i18next';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { DropdownChevronIcon, FilterLinesIcon, FilterTriangleIcon } from '@/icons/controls';

type FilterButtonProps = {
  variation?: 'icon only' | 'full' | 'filter';
  /** A key of the texts. */
  title?: 'sort' | 'common.filter' | 'all';
  icon?: 'filterLines' | 'filterTriangle';
  onPress?: () => void;
};

/** Opens the sorting or the filter of a list. */
export function FilterButton({
  variation = 'icon only',
  title = 'sort',
  icon = 'filterLines',
  onPress,
}: FilterButtonProps) {
  const { t } = useTranslation();
  const Icon = icon === 'filterLines' ? FilterLinesIcon : FilterTriangleIcon;
  const alone = variation === 'icon only';
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-label={t(title)}
      hitSlop={4}
      onPress={onPress}
      style={[styles.button, alone ? styles.alone : styles.pill]}
    >
      <Icon fill={KivoColors.black} />
      {!alone && (
        <AppText variation="bodyText" numberOfLines={1} style={styles.title}>
          {t(title)}
        </AppText>
      )}
      {variation === 'full' && <DropdownChevronIcon />}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', borderWidth: 1, borderColor: KivoColors.kivo_grey_200 },
  alone: { width: rS(73), justifyContent: 'center', borderRadius: rS(8), marginStart: rS(8) },
  pill: {
    width: rS(100),
    height: rV(40),
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    borderRadius: rS(20),
  },
  title: { color: KivoColors.kivo_text_primary, flexShrink: 1 },
});
