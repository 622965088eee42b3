import { type FieldValues, type UseControllerProps, useController } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { RadioController } from '@/components/inputs/RadioController';
import { AppText } from '@/components/text/AppText';

type Option = 'total' | 'sqm' | 'rent' | 'sale';

type RadioFieldProps<Values extends FieldValues> = Pick<UseControllerProps<Values>, 'control' | 'name'> & {
  label: string;
  options: readonly Option[];
  disabledOption?: Option | false;
};

/** One field of a price that is chosen from a few values. */
export function RadioField<Values extends FieldValues>({
  control,
  name,
  label,
  options,
  disabledOption,
}: RadioFieldProps<Values>) {
  const { t } = useTranslation();
  const { field } = useController({ control, name });
  return (
    <View role="radiogroup" aria-label={label}>
      <AppText variation="smallText">{label}</AppText>
      <View style={styles.options}>
        {options.map(option => (
          <RadioController
            key={option}
            name={option}
            type={field.value}
            setType={field.onChange}
            title={t(`unitForm.${option}`)}
            disabled={option === disabledOption}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', marginStart: -10 },
});
