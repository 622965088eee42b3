import { StyleSheet } from 'react-native';
import { MainInput } from '@/components/inputs/MainInput';

type TextBoxProps = { placeholder: string; state: [string, (text: string) => void]; errorMessage?: string };

/** A few lines to type in a sheet. */
export const TextBox = ({ placeholder, state: [value, onChangeText], errorMessage }: TextBoxProps) => (
  <MainInput
    options={{ multiline: true, placeholder, value, onChangeText }}
    errorMessage={errorMessage}
    containerStyle={styles.box}
    styleTextInput={styles.typed}
  />
);

const styles = StyleSheet.create({
  box: { height: 88, paddingHorizontal: 12, paddingVertical: 10 },
  typed: { textAlignVertical: 'top' },
});
