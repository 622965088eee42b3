import { useTranslation } from 'react-i18next';
import { Keyboard, Pressable, StyleSheet, type TextInputProps, View } from 'react-native';
import { ChoiceMark } from '@/components/inputs/ChoiceMark';
import { TextField } from '@/components/inputs/TextField';
import { KivoColors } from '@/core/theme/palette';
import { rF, rS } from '@/core/theme/scale';
import { PlusIcon, TrashIcon } from '@/icons/general';

type OptionProps = TextInputProps & {
  isRadio: boolean;
  /** With it the row is an option and ends in a bin; without it the row is for a new one and ends in a plus. */
  onDeletePress?: () => void;
};

/** An option of a question that is being built. */
export function CheckBoxInputComponent({ isRadio, onDeletePress, ...props }: OptionProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <ChoiceMark role={isRadio ? 'radio' : 'checkbox'} round={isRadio} size={20} checked={false} />
      <TextField
        aria-label={props.placeholder ?? t('Survey.option')}
        placeholderTextColor={KivoColors.kivo_grey_600}
        // Only "other" in small letters asks for an own answer.
        autoCapitalize="none"
        // A long option is read whole, and still ends with the Return key.
        multiline
        blurOnSubmit
        onSubmitEditing={Keyboard.dismiss}
        {...props}
        style={styles.field}
      />
      <Pressable
        role="button"
        aria-label={onDeletePress ? `${t('common.delete')} ${props.value}` : t('common.add')}
        // A new option is taken when its field is left.
        onPress={onDeletePress ?? Keyboard.dismiss}
        style={styles.button}
      >
        {onDeletePress ? <TrashIcon /> : <PlusIcon fill={KivoColors.kivo_primary_main} />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(10),
    borderBottomWidth: 1,
    borderColor: KivoColors.kivo_grey_100,
  },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    paddingVertical: 11,
    fontSize: rF(14),
    color: KivoColors.kivo_text_primary,
    textAlignVertical: 'top',
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
