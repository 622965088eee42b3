import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Accordion } from '@/components/lists/Accordion';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';

type AccordianProps<Item> = {
  /** Read once: from the first choice on, the name of the choice stands there. */
  title?: string;
  data: readonly Item[];
  /** Is handed the chosen item. */
  cb: (item: Item) => void;
  styleContent?: StyleProp<ViewStyle>;
};

/** One choice from a few, which unfold under the field. */
export function Accordian<Item extends { name: string }>({
  title = '',
  data,
  cb,
  styleContent,
}: AccordianProps<Item>) {
  const { t } = useTranslation();
  const [label, setLabel] = useState(title);
  return (
    <Accordion
      title={label}
      titleStyle={[textStyles.mediumText, label === t('selectQuestionType') && styles.prompt]}
      styleButton={styles.bar}
      content={(_, setIsOpen) => (
        <View role="radiogroup" style={[styles.list, styleContent]}>
          {data.map(item => (
            <TouchableOpacity
              key={item.name}
              accessibilityRole="radio"
              aria-checked={item.name === label}
              onPress={() => {
                setIsOpen(false);
                cb(item);
                setLabel(item.name);
              }}
              style={[styles.item, item.name === label && styles.chosen]}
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
  bar: { minHeight: Math.max(rV(48), 44), paddingStart: rS(16), paddingEnd: rS(12) },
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
