/*
 * A multiline text field in the look shared by the survey screens, with a taller variant for long
 * answers.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextInputProps } from 'react-native';
import { TextField } from '@/components/inputs/TextField';
import { KivoColors } from '@/core/theme/palette';
import { rF, rS } from '@/core/theme/scale';

/** The field of a survey's questions and answers. It grows with its text. */
export function MainTextInput({ isLarge, ...props }: Omit<TextInputProps, 'style'> & { isLarge?: boolean }) {
  // Props spread after the defaults let a caller replace the label, the placeholder or multiline.
  // The style comes last and is left out of the prop type, so the look stays fixed.
  const { t } = useTranslation();
  return (
    <TextField
      multiline
      aria-label={props.placeholder}
      placeholder={t('Survey.yourAnswer')}
      placeholderTextColor={KivoColors.kivo_grey_600}
      {...props}
      style={[styles.field, isLarge && styles.large]}
    />
  );
}

/**
 * Both heights are minimums, and the large one wins because it stands later in the style array.
 */
const styles = StyleSheet.create({
  field: {
    minHeight: 46,
    paddingHorizontal: rS(12),
    paddingVertical: 11,
    borderWidth: 1,
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
    fontSize: rF(14),
    color: KivoColors.kivo_text_primary,
    textAlignVertical: 'top',
  },
  large: { minHeight: 92 },
});
