import { lazy, Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { AppText } from '@/components/text/AppText';
import { ErrorMessageText } from '@/components/text/ErrorMessageText';
import { parseArabic } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { IS_IOS, rF, rV, WP } from '@/core/theme/scale';
import { codeOf, countryOf, formatted, type ListedCountry, withoutCode } from '@/data/countries';
import { FieldGlyph } from './FieldGlyph';
import type { FieldError } from './IconTextInput';
import { fitted, TextField, type TextFieldRef } from './TextField';

// The field stands on the first screen, and few ever change its country.
const CountryList = lazy(() => import('./CountryList'));

/**
 * Saudi numbers have nine digits, or ten with the zero that is dialled within the country. One that is typed with its
 * code has more, until that goes.
 */
export function longestNumber(formattedValue?: string, phoneNumber?: string) {
  if (!formattedValue?.startsWith('+966') || phoneNumber?.startsWith('966')) return 14;
  return phoneNumber?.startsWith('0') ? 10 : 9;
}

type AppPhoneInputProps = {
  ref?: TextFieldRef;
  title?: string;
  titleStyles?: StyleProp<TextStyle>;
  placeholder?: string;
  /** The country at the start. */
  currentCode?: string | null;
  value?: string | null;
  defaultValue?: string | null;
  /** Gets the number without the calling code. */
  onChangeText?: (number: string) => void;
  /** Gets the number with "+" and the calling code. */
  onChangeFormattedText?: (number: string) => void;
  onChangeCountry?: (country: ListedCountry) => void;
  /** The number with its code, or the code alone, which only says how long the number may be. */
  formattedValue?: string;
  error?: FieldError | string[] | null;
  disabled?: boolean;
  containerStyles?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  countryPickerStyle?: StyleProp<ViewStyle>;
};

export function AppPhoneInput({ currentCode, title, error, disabled = false, ...props }: AppPhoneInputProps) {
  const { t } = useTranslation();
  const [open, setOpen] = useState(false);

  // The country follows the caller's, which may arrive with a stored record, until the user chooses one.
  const [country, setCountry] = useState({ given: currentCode, ...countryOf(currentCode) });
  if (country.given !== currentCode) setCountry({ given: currentCode, ...countryOf(currentCode) });

  // A caller that keeps the number itself may also take it away again.
  const [typed, setTyped] = useState<string>();
  const own = typed !== undefined && 'value' in props ? '' : (typed ?? props.defaultValue ?? '');
  const number = props.value ?? own;

  const hold = (digits: string, of: ListedCountry = country) => {
    setTyped(digits);
    props.onChangeText?.(digits);
    props.onChangeFormattedText?.(formatted(of, digits));
  };
  const changeNumber = (text: string) => {
    // Other applications hand over a whole number, with its code, blanks, and marks that nobody sees. A letter that is
    // typed into a number stays: the user is to see it.
    const others = number ? /[^\p{L}\d+]/gu : /[^\d+]/g;
    const plain = withoutCode(country, parseArabic(text).replace(others, ''));
    hold(fitted(plain, longestNumber(props.formattedValue, plain), number));
  };
  const choose = (next: ListedCountry) => {
    setOpen(false);
    setCountry({ given: currentCode, ...next });
    props.onChangeCountry?.(next);
    const rest = withoutCode(next, number);
    if (rest === number) props.onChangeFormattedText?.(formatted(next, number));
    else hold(rest, next);
  };

  return (
    <View>
      {!!title && (
        <AppText variation="smallText" style={[styles.title, props.titleStyles]}>
          {title}
        </AppText>
      )}
      <View style={[styles.row, props.containerStyles]}>
        <Pressable
          role="button"
          aria-label={`${country.name} ${codeOf(country)}`}
          disabled={disabled}
          onPress={() => setOpen(true)}
          style={[styles.country, disabled && styles.disabledBox, props.countryPickerStyle]}
        >
          <Text style={styles.code}>{codeOf(country)}</Text>
          <FieldGlyph name="chevron-down" size={WP(4)} color={KivoColors.kivo_primary_main} />
        </Pressable>
        <View
          style={[
            styles.box,
            disabled && styles.disabledBox,
            !!error && styles.wrongBox,
            props.textContainerStyle,
          ]}
        >
          <TextField
            ref={props.ref}
            aria-label={title ?? t('tenantDetails.EnterPhoneNumber')}
            value={number}
            onChangeText={changeNumber}
            editable={!disabled}
            keyboardType="phone-pad"
            autoComplete="tel-national"
            placeholder={props.placeholder ?? t('tenantDetails.EnterPhoneNumber')}
            placeholderTextColor={KivoColors.kivo_grey_600}
            style={[styles.number, disabled && styles.disabledNumber]}
          />
        </View>
      </View>
      <ErrorMessageText message={Array.isArray(error) ? error[0] : error?.message} />
      <Suspense>{open && <CountryList onChoose={choose} onClose={() => setOpen(false)} />}</Suspense>
    </View>
  );
}

const box: ViewStyle = {
  height: 50,
  justifyContent: 'center',
  borderWidth: 1,
  borderRadius: 8,
  borderColor: KivoColors.kivo_grey_200,
  backgroundColor: KivoColors.white,
};

const styles = StyleSheet.create({
  title: { marginBottom: rV(5) },
  row: { flexDirection: 'row', alignItems: 'center', height: 50 },
  country: {
    ...box,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minWidth: WP(20),
    paddingHorizontal: 10,
    marginEnd: WP(2.5),
  },
  code: { color: KivoColors.kivo_primary_main, fontWeight: '500', fontSize: rF(IS_IOS ? 14 : 12) },
  box: { ...box, flex: 1, paddingHorizontal: 12 },
  disabledBox: { backgroundColor: KivoColors.kivo_grey_200 },
  wrongBox: { borderColor: KivoColors.kivo_system_error_main },
  number: { width: '100%', height: '100%', fontSize: rF(14), color: KivoColors.black },
  disabledNumber: { color: KivoColors.kivo_grey_600 },
});
