import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { chosenButton } from '@/components/buttons/chosenButton';
import { CloseButton } from '@/components/buttons/IconButton';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { EndlessList } from '@/components/lists/EndlessList';
import { closeSheet, openSheet, SHEET_TYPES, SheetModal } from '@/components/sheets/SheetModal';
import { Text } from '@/components/Text';
import { AppText } from '@/components/text/AppText';
import { ErrorMessageText } from '@/components/text/ErrorMessageText';
import { useCountries } from '@/core/countries';
import { searchFor } from '@/core/searchFor';
import type { CountryRecord } from '@/core/store/userState';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { rF, rS, rV } from '@/core/theme/scale';
import { DropdownChevronIcon } from '@/icons/controls';
import { CloseIcon } from '@/icons/general';

type KivoNationalityPickerProps = {
  value?: Partial<CountryRecord> | null;
  setValue: (country: CountryRecord) => void;
  isRequired?: boolean;
  error?: string;
  containerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
};

/** Chooses one of the countries that the application knows once the user has signed in. */
export function KivoNationalityPicker({
  value,
  setValue,
  isRequired = false,
  ...props
}: KivoNationalityPickerProps) {
  const { t } = useTranslation();
  const countries = useCountries();
  const [search, setSearch] = useState('');
  // A stored country may come by the name that it has in the other language.
  const name = countries.data.find(({ Iso2 }) => Iso2 === value?.Iso2)?.Name ?? value?.Name;
  const isFound = searchFor(search);
  const found = countries.data.filter(({ Name }) => Name && isFound(Name));
  const title = t('tenantDetails.Nationality');

  const close = () => {
    void closeSheet(SHEET_TYPES.NATIONALITY);
    setSearch('');
  };
  const choose = (country: CountryRecord) => {
    setValue(country);
    close();
  };

  return (
    <View style={props.containerStyle}>
      <AppText variation="smallText" style={styles.label}>
        {title + (isRequired ? '*' : '')}
      </AppText>
      <Pressable
        role="button"
        aria-label={[title, name].filter(Boolean).join(', ')}
        onPress={() => void openSheet(SHEET_TYPES.NATIONALITY)}
        style={[styles.box, props.inputContainerStyle]}
      >
        <AppText variation="bodyText" numberOfLines={1} style={[styles.value, !name && styles.placeholder]}>
          {name || t('tenantDetails.nationalityPlaceHolder')}
        </AppText>
        <DropdownChevronIcon />
      </Pressable>
      <ErrorMessageText message={props.error} />

      <SheetModal id={SHEET_TYPES.NATIONALITY} gestureEnabled={false} style={styles.sheet}>
        <View style={styles.header}>
          <CloseButton onPress={close}>
            <CloseIcon width={18} height={18} />
          </CloseButton>
          <AppText variation="h5" style={styles.title}>
            {title}
          </AppText>
        </View>
        <KivoSearchInputWithFilter
          hasFilter={false}
          inputOptions={{ value: search, onChangeText: setSearch }}
        />
        <EndlessList
          list={{ ...countries, data: found }}
          isNarrowed={search !== ''}
          onRefresh={null}
          keyExtractor={({ Iso2 }, index) => Iso2 ?? String(index)}
          initialNumToRender={10}
          customBottomPadding={50}
          customContentContainerStyle={styles.list}
          renderItem={({ item }) => (
            <Pressable
              {...chosenButton(item.Name === name)}
              onPress={() => choose(item)}
              style={styles.country}
            >
              <Flag code={item.Iso2 ?? ''} />
              <Text style={styles.name}>{item.Name}</Text>
            </Pressable>
          )}
        />
      </SheetModal>
    </View>
  );
}

const flagService = 'https://flagcdn.com';

/** The flag of a country; its two letters until the picture has come, or where none comes. */
export function Flag({ code = '' }: { code?: string }) {
  const [loaded, setLoaded] = useState(false);
  return (
    <View style={styles.flag}>
      {!loaded && <Text style={styles.code}>{code}</Text>}
      <Image
        source={{ uri: `${flagService}/w320/${encodeURIComponent(code.toLowerCase())}.png` }}
        resizeMode="stretch"
        onLoad={() => setLoaded(true)}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  label: { textTransform: 'capitalize', marginBottom: rV(5) },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: Math.max(rV(45), 44),
    paddingHorizontal: rS(12),
    borderWidth: 1,
    borderRadius: rS(5),
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
  value: { flex: 1, color: KivoColors.kivo_text_primary },
  placeholder: { color: KivoColors.kivo_grey_600 },
  sheet: { height: '90%', backgroundColor: KivoColors.backgroundColor },
  header: { flexDirection: 'row', alignItems: 'center', padding: rS(20) },
  // As wide as the cross at the other end, so that the title stands in the middle.
  title: { flex: 1, textAlign: 'center', paddingEnd: 18 },
  list: { gap: rV(10) },
  country: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(12),
    paddingBottom: rV(10),
    borderBottomWidth: 1,
    borderColor: KivoColors.kivo_grey_200,
  },
  name: {
    flex: 1,
    fontFamily: KivoFontFamily.primaryFont700,
    fontSize: rF(14),
    color: KivoColors.kivo_text_primary,
  },
  flag: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 20,
    backgroundColor: KivoColors.kivo_grey_200,
  },
  code: { fontSize: 13, color: KivoColors.kivo_text_secondary },
});
