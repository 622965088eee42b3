import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { IconTextInput } from '@/components/inputs/IconTextInput';
import { Accordion, accordionField, accordionPanel } from '@/components/lists/Accordion';
import { Loader } from '@/components/lists/Loader';
import { AppText } from '@/components/text/AppText';
import { searchFor } from '@/core/searchFor';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rS } from '@/core/theme/scale';
import type { CarFeatureOption } from '../data/cars';

type CarAccordionProps = {
  data?: CarFeatureOption[] | null;
  isLoading: boolean;
  /** The name of what is chosen. */
  value: string;
  placeholder: string;
  isWrong: boolean;
  onSelect: (value: string, title: string) => void;
};

/** One make or colour from a list that unfolds under the field. An option without a name is left out. */
export function CarAccordion({ data, isLoading, value, placeholder, isWrong, onSelect }: CarAccordionProps) {
  const { t } = useTranslation();
  const [search, setSearch] = useState('');
  const isFound = searchFor(search);
  const options = (data ?? [])
    .map(option => ({
      key: String(option.value ?? ''),
      title: (IS_RTL ? option.title_ar : option.title_en) ?? '',
    }))
    .filter(({ title }) => title !== '' && isFound(title));

  return (
    <Accordion
      {...accordionField}
      title={value || placeholder}
      titleStyle={[accordionField.titleStyle, !value && styles.prompt]}
      styleButton={[accordionField.styleButton, isWrong && styles.wrong]}
      content={(_, setIsOpen) => (
        <View style={styles.panel}>
          <IconTextInput
            disabledTitle
            value={search}
            onChangeText={setSearch}
            placeholder={t('search')}
            leftIcon="search"
            leftIconType="icon"
            mainContainerStyle={styles.search}
          />
          <Loader isLoading={isLoading}>
            <ScrollView
              role="radiogroup"
              nestedScrollEnabled
              keyboardShouldPersistTaps="handled"
              style={styles.list}
            >
              {options.map(({ key, title }) => (
                <Pressable
                  key={key}
                  role="radio"
                  aria-checked={title === value}
                  onPress={() => {
                    onSelect(key, title);
                    setIsOpen(false);
                  }}
                  style={[styles.option, title === value && styles.chosen]}
                >
                  <AppText variation="mediumText">{title}</AppText>
                </Pressable>
              ))}
            </ScrollView>
          </Loader>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  wrong: { borderColor: KivoColors.kivo_system_error_main },
  prompt: { color: KivoColors.kivo_grey_600 },
  panel: { paddingBottom: 8, ...accordionPanel },
  search: { marginHorizontal: rS(12), marginBottom: 4 },
  // Half an option shows that more follow.
  list: { maxHeight: 4.5 * 44 },
  option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: rS(14) },
  chosen: { backgroundColor: KivoColors.kivo_primary_10 },
});
