import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, type TextInput, View, type ViewStyle } from 'react-native';
import { CodeField, useClearByFocusCell } from 'react-native-confirmation-code-field';
import { Text } from '@/components/Text';
import { parseArabic } from '@/core/format';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { IS_ANDROID, IS_RTL, rF, rS, rV } from '@/core/theme/scale';

export const cellCount = 4;

type CodeCellsProps = {
  code: string;
  onChange: (code: string) => void;
  autoFocus?: boolean;
  /** What the code is called, if it is not that of a sign-in. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/** The boxes of a one-time code. What is pasted may have other signs around it, and is not cut to another code. */
export function CodeCells({ code, onChange, autoFocus, label, style }: CodeCellsProps) {
  const { t } = useTranslation();
  const input = useRef<TextInput>(null);
  const [pressed, layoutOf] = useClearByFocusCell({ value: code, setValue: onChange });

  const change = (text: string) => {
    const digits = parseArabic(text).replace(/\D/g, '');
    // Pasted or filled in behind what stood there, a whole code takes its place.
    const added = digits.startsWith(code) ? digits.slice(code.length) : '';
    const whole = added.length === cellCount ? added : digits;
    if (whole.length <= cellCount) onChange(whole);
  };

  useEffect(() => {
    // Android shows no keyboard for a field that is focused while its screen is still moving in.
    if (!IS_ANDROID || !autoFocus) return;
    const timer = setTimeout(() => input.current?.focus(), 100);
    return () => clearTimeout(timer);
  }, [autoFocus]);

  return (
    <CodeField
      ref={input}
      {...pressed}
      autoFocus={autoFocus}
      aria-label={label ?? t('verifyPhone.title')}
      value={code}
      onChangeText={change}
      cellCount={cellCount}
      maxLength={undefined}
      keyboardType="number-pad"
      textContentType="oneTimeCode"
      rootStyle={[styles.cells, style]}
      renderCell={({ index, symbol, isFocused }) => (
        <View key={index} onLayout={layoutOf(index)} style={[styles.cell, isFocused && styles.nextCell]}>
          <Text style={styles.digit}>{symbol}</Text>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  // Digits are read from left to right in both languages.
  cells: {
    flexDirection: IS_RTL ? 'row-reverse' : 'row',
    alignSelf: 'flex-start',
    gap: rS(12),
    marginTop: rV(24),
  },
  cell: {
    width: rS(56),
    height: rS(56),
    justifyContent: 'center',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: KivoColors.kivo_grey_300,
  },
  nextCell: { borderColor: KivoColors.kivo_primary_main, borderWidth: 2 },
  digit: { fontFamily: KivoFontFamily.primaryFont700, fontSize: rF(22), textAlign: 'center' },
});
