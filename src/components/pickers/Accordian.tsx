/*
 * Shows a field that unfolds into a few named options and folds again once one is pressed. The
 * field's text doubles as the memory of the choice: it starts as `title`, becomes the name of the
 * pressed item, and is compared with the names to mark one. The caller hears of a choice through
 * `cb` and can't change it from outside afterwards.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Accordion, accordionField } from '@/components/lists/Accordion';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';

type AccordianProps<Item> = {
  /** What is chosen here, for those who can't see it. */
  label?: string;
  /** Read once: from the first choice on, the name of the choice stands there. */
  title?: string;
  /**
   * Names have to be unique, since they serve as keys and decide which item is marked.
   */
  data: readonly Item[];
  /** Is handed the chosen item. */
  cb: (item: Item) => void;
  styleContent?: StyleProp<ViewStyle>;
};

/** One choice from a few, which unfold under the field. */
export function Accordian<Item extends { name: string }>({
  label,
  title = '',
  data,
  cb,
  styleContent,
}: AccordianProps<Item>) {
  const { t } = useTranslation();
  // A `title` that equals an item's name marks that item from the start. One that equals the
  // translated prompt is drawn in grey until something is chosen.
  const [chosen, setChosen] = useState(title);
  return (
    <Accordion
      {...accordionField}
      label={label}
      title={chosen}
      titleStyle={[accordionField.titleStyle, chosen === t('selectQuestionType') && styles.prompt]}
      content={(_, setIsOpen) => (
        <View role="radiogroup" style={[styles.list, styleContent]}>
          {data.map(item => (
            <TouchableOpacity
              key={item.name}
              accessibilityRole="radio"
              aria-checked={item.name === chosen}
              onPress={() => {
                setIsOpen(false);
                // Runs on every press, also on the item that is already chosen.
                cb(item);
                setChosen(item.name);
              }}
              style={[styles.item, item.name === chosen && styles.chosen]}
            >
              <AppText variation="mediumText">{item.name}</AppText>
            </TouchableOpacity>
          ))}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  prompt: { color: KivoColors.kivo_grey_700 },
  list: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: KivoColors.kivo_grey_200,
    borderBottomStartRadius: rS(8),
    borderBottomEndRadius: rS(8),
  },
  item: { minHeight: 44, justifyContent: 'center', paddingHorizontal: rS(16) },
  chosen: { backgroundColor: KivoColors.kivo_primary_10 },
});
