import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText, type AppTextProps } from '@/components/text/AppText';
import { MainText } from '@/components/text/MainText';
import { KivoColors } from '@/core/theme/palette';
import { IS_ANDROID, IS_IOS, rS, rV } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { ChoiceMark, type ChoiceValue, isSameChoice } from './ChoiceMark';

type RadioControllerProps<Name extends ChoiceValue> = {
  /** The value that this radio stands for. */
  name: Name;
  /** The chosen value. */
  type?: ChoiceValue;
  setType: (name: Name) => void;
  title?: string;
  disabled?: boolean;
  marginLeft?: number;
  style?: StyleProp<ViewStyle>;
  labelProps?: AppTextProps;
  radioStyle?: StyleProp<ViewStyle>;
  radioProps?: { color?: ColorValue; uncheckedColor?: ColorValue };
};

/** One of several options of a form. */
export const RadioController = <Name extends ChoiceValue>({
  name,
  type,
  setType,
  title,
  disabled = false,
  marginLeft = 0,
  style,
  labelProps,
  radioStyle,
  radioProps,
}: RadioControllerProps<Name>) => (
  <View style={[styles.row, { marginStart: marginLeft }, style]}>
    <View style={radioStyle}>
      <ChoiceMark
        role="radio"
        round
        size={20}
        label={title}
        checked={isSameChoice(type, name)}
        disabled={disabled}
        uncheckedColor={IS_IOS ? theme.primaryColor : KivoColors.kivo_grey_400}
        onPress={() => setType(name)}
        {...radioProps}
      />
    </View>
    {title && (
      <AppText
        {...labelProps}
        regular
        fontSize={theme[IS_ANDROID ? 'c2' : 'p2'].size}
        fontWeight={theme.p2.fontWeight}
        Tcolor={disabled ? KivoColors.kivo_grey_600 : KivoColors.kivo_text_primary}
        style={[styles.label, labelProps?.style]}
      >
        {title}
      </AppText>
    )}
  </View>
);

type RadioControllerByIdProps<Id extends ChoiceValue> = {
  id: Id;
  /** The chosen id. */
  value?: ChoiceValue;
  setValue: (id: Id) => void;
  title?: string;
};

/** One of several options of the marketplace's account forms. */
export const RadioControllerById = <Id extends ChoiceValue>({
  id,
  value,
  setValue,
  title,
}: RadioControllerByIdProps<Id>) => (
  <View style={styles.tallRow}>
    <ChoiceMark
      role="radio"
      round
      size={IS_IOS ? 20 : rS(24)}
      label={title}
      checked={isSameChoice(value, id)}
      uncheckedColor={IS_IOS ? KivoColors.kivo_primary_main : KivoColors.kivo_grey_500}
      onPress={() => setValue(id)}
    />
    <MainText style={styles.title}>{title}</MainText>
  </View>
);

const styles = StyleSheet.create({
  row: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 45,
    paddingHorizontal: 10,
  },
  label: { flexShrink: 1 },
  tallRow: { flexDirection: 'row', alignItems: 'center', minHeight: rV(45) },
  title: { flexShrink: 1, marginHorizontal: rS(6), textTransform: 'capitalize' },
});
