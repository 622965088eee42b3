import { memo } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { SelectedButton } from '@/components/buttons/SelectedButton';
import { renderNameRTL } from '@/core/named';
import { gutter, rF, rS, rV } from '@/core/theme/scale';
import type { MarketStatusOption } from '../data/filters';

type CategoriesSliderProps = {
  data?: MarketStatusOption[] | null;
  selectedCategory?: MarketStatusOption;
  onSelectCategory: (option?: MarketStatusOption) => void;
  isLoading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The statuses of communities in a row. A second press takes the choice back. */
export const CategoriesSlider = memo(function CategoriesSlider({
  data,
  selectedCategory,
  onSelectCategory,
  isLoading,
  containerStyle,
}: CategoriesSliderProps) {
  if (isLoading || !data?.length) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.row, containerStyle]}
      contentContainerStyle={styles.chips}
    >
      {data.map(option => {
        const isSelected = option.id === selectedCategory?.id;
        return (
          <SelectedButton
            key={option.id}
            title={renderNameRTL(option) ?? option.name ?? ''}
            selectedProp={isSelected}
            onPress={() => onSelectCategory(isSelected ? undefined : option)}
            style={styles.chip}
            styleTitle={styles.title}
          />
        );
      })}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: rS(10), paddingHorizontal: gutter },
  chip: { minHeight: rV(40), paddingVertical: 0, paddingHorizontal: rS(16) },
  title: { fontSize: rF(12) },
});
