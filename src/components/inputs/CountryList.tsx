import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { AppFlatList } from '@/components/filters/AppFlatList';
import { FullScreenList } from '@/components/pickers/FullScreenList';
import { Text } from '@/components/Text';
import { searchFor } from '@/core/searchFor';
import { KivoColors } from '@/core/theme/palette';
import { rF, WP } from '@/core/theme/scale';
import { codeOf, countries, type ListedCountry } from '@/data/countries';

export default function CountryList({
  onChoose,
  onClose,
}: {
  onChoose: (country: ListedCountry) => void;
  onClose: () => void;
}) {
  const { t } = useTranslation();
  const [search, setSearch] = useState('');
  const isFound = searchFor(search);
  return (
    <FullScreenList
      visible
      title={t('communityForm.enterCountry')}
      onClose={onClose}
      searchText={search}
      onSearch={setSearch}
    >
      <AppFlatList
        data={countries.filter(({ searched }) => isFound(searched))}
        // `NoRows` would come along with the first screen.
        ListEmptyComponent={<Text style={styles.nothing}>{t('noResultFound', { ns: 'market' })}</Text>}
        renderItem={({ item }) => (
          <Pressable role="button" onPress={() => onChoose(item)} style={styles.option}>
            <Text style={styles.optionName}>{item.name}</Text>
            <Text style={styles.optionCode}>{codeOf(item)}</Text>
          </Pressable>
        )}
      />
    </FullScreenList>
  );
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    marginHorizontal: WP(5),
    borderBottomWidth: 1,
    borderColor: KivoColors.kivo_grey_200,
  },
  optionName: { flex: 1, fontSize: rF(14), color: KivoColors.kivo_text_primary },
  nothing: { marginTop: 24, textAlign: 'center', fontSize: rF(14), color: KivoColors.kivo_text_primary },
  optionCode: { fontSize: rF(14), color: KivoColors.kivo_text_secondary },
});
