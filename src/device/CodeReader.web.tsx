import { StyleSheet, TextInput } from 'react-native';
import type { CodeReaderProps } from './CodeReader';

export const useCameraPermission = () => true;

/** A desk has no camera at the gate: the code's text is typed, and Enter reads it. */
export const CodeReader = ({ label, onRead }: CodeReaderProps) => (
  <TextInput
    autoFocus
    aria-label={label}
    placeholder={label}
    placeholderTextColor="gray"
    onSubmitEditing={({ nativeEvent: { text } }) => text && onRead([{ type: 'qr', value: text }])}
    style={styles.field}
  />
);

const styles = StyleSheet.create({
  field: {
    marginVertical: 'auto',
    marginHorizontal: 24,
    padding: 14,
    borderRadius: 8,
    fontSize: 16,
    textAlign: 'center',
    backgroundColor: 'white',
  },
});
