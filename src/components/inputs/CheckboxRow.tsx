import { Pressable, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { ChoiceMark } from './ChoiceMark';

type CheckboxRowProps = {
  title: string;
  isChecked: boolean;
  onPress: () => void;
  titleStyle?: StyleProp<TextStyle>;
};

/** A box before its title. The whole row takes the press. */
export const CheckboxRow = ({ title, isChecked, onPress, titleStyle }: CheckboxRowProps) => (
  <Pressable role="checkbox" aria-checked={isChecked} onPress={onPress} style={styles.row}>
    <ChoiceMark role="checkbox" size={20} checked={isChecked} />
    <AppText variation="mediumText" style={[styles.title, titleStyle]}>
      {title}
    </AppText>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  title: { flexShrink: 1 },
});
