import { type FieldValues, useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { type ChoiceValue, isSameChoice } from '@/components/inputs/ChoiceMark';
import { RadioController } from '@/components/inputs/RadioController';
import { AppText } from '@/components/text/AppText';
import { ErrorText } from '@/components/text/ErrorText';
import type { FieldProps } from './field';

type RadioFieldProps<Values extends FieldValues, Value> = FieldProps<Values> & {
  title?: string;
  options: readonly { value: Value; title: string; disabled?: boolean }[];
  /** Another choice than before: what depends on it is no longer right. */
  onChange?: (value: Value) => void;
};

/** One field of a form that is chosen from a few values, side by side as far as they fit. */
export function RadioField<Values extends FieldValues, const Value extends ChoiceValue>({
  control,
  name,
  rules,
  title,
  options,
  onChange,
}: RadioFieldProps<Values, Value>) {
  const { field, fieldState } = useController({ control, name, rules });
  const choose = (value: Value) => {
    if (isSameChoice(field.value, value)) return;
    field.onChange(value);
    onChange?.(value);
  };
  return (
    <View>
      {!!title && <AppText variation="smallText">{title}</AppText>}
      <View role="radiogroup" aria-label={title} style={styles.options}>
        {options.map(({ value, ...option }) => (
          <RadioController key={String(value)} {...option} name={value} type={field.value} setType={choose} />
        ))}
      </View>
      <ErrorText error={fieldState.error} />
    </View>
  );
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', marginStart: -10 },
});
