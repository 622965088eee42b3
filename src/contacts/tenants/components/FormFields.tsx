import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { type Control, Controller, type FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { NavButtonWithArrow } from '@/components/buttons/NavButtonWithArrow';
import { AppDropDownController } from '@/components/forms/AppDropDownController';
import { CheckboxField } from '@/components/forms/CheckboxField';
import { FilesField } from '@/components/forms/FilesField';
import { FormHeading } from '@/components/forms/FormPage';
import { PhoneField } from '@/components/forms/PhoneField';
import { RadioField } from '@/components/forms/RadioField';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { DateInput } from '@/components/pickers/DateInput';
import { KivoNationalityPicker } from '@/components/pickers/KivoNationalityPicker';
import { AppText } from '@/components/text/AppText';
import { QuickDisclaimerSection } from '@/components/text/Disclaimer';
import { dayOfPicked } from '@/core/dates';
import { goTo } from '@/core/navigation';
import { rV } from '@/core/theme/scale';
import { type FormOptionItem, InputsTypes } from '../data/formOptions';

type Form<Values extends FieldValues> = {
  control: Control<Values>;
  /** A file that was removed is gone at once, whether the form is saved or not. */
  onRemoveFile?: (id: number) => void;
};

/** Draws a form from the list of its items. */
export const FormFields = <Values extends FieldValues>({
  items,
  ...form
}: Form<Values> & { items: FormOptionItem<Values>[] }) =>
  items.map(item => <FormField key={item.name ?? item.type} item={item} {...form} />);

function FormField<Values extends FieldValues>({
  item,
  control,
  onRemoveFile,
}: Form<Values> & { item: FormOptionItem<Values> }) {
  const navigation = useNavigation();
  if (item.type === InputsTypes.UI) return <QuickDisclaimerSection item={item} />;

  const { label: title, placeholder } = item;
  const bound = { control, name: item.name };
  switch (item.type) {
    case InputsTypes.TEXT:
      return (
        <IconTextInputController
          {...bound}
          title={title}
          placeholder={placeholder}
          isMultiline={item.input?.multiline}
          customHeight={item.input?.multiline ? rV(140) : undefined}
          textInputProps={item.input}
        />
      );
    case InputsTypes.FILE:
      return (
        <View style={styles.titled}>
          {!!title && <FormHeading title={title} />}
          <FilesField {...bound} {...item.upload} onRemove={onRemoveFile} />
        </View>
      );
    case InputsTypes.RADIO:
      return <RadioField {...bound} title={title} options={item.options} />;
    case InputsTypes.SELECT:
      return item.options ? (
        <AppDropDownController {...bound} placeholder={placeholder} data={{ data: item.options }} />
      ) : (
        <Controller
          {...bound}
          render={({ field }) => <KivoNationalityPicker value={field.value} setValue={field.onChange} />}
        />
      );
    case InputsTypes.DATE:
      return (
        <Controller
          {...bound}
          render={({ field }) => (
            <DateInput
              title={title}
              placeholder={placeholder}
              date={field.value}
              setDate={field.onChange}
              isCustomeDatePicker
              customHeaderTitle={title}
              customDatePickerProps={{
                hasTime: false,
                initialDate: null,
                maxDate: dayjs().subtract(2, 'day').toDate(),
                start: field.value ? dayjs(dayOfPicked(field.value)).toDate() : undefined,
              }}
            />
          )}
        />
      );
    case InputsTypes.PHONE:
      return <PhoneField {...bound} title={title} countryName={item.nameCountry} takesAnyLength />;
    case InputsTypes.SINGLE_CHECK:
      return (
        <View>
          <CheckboxField {...bound} title={item.label} />
          <AppText variation="smallText">{placeholder}</AppText>
        </View>
      );
    case InputsTypes.NAVIGATION:
      return (
        <View style={styles.withoutSpace}>
          <NavButtonWithArrow
            title={title}
            subtitle={placeholder}
            onPress={() => navigation.dispatch(goTo(item.navigateTo))}
          />
        </View>
      );
  }
}

const styles = StyleSheet.create({
  titled: { gap: rV(12) },
  // The card brings a space of its own, and so does the form.
  withoutSpace: { marginBottom: -rV(16) },
});
