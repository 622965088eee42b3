import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { CloseButton } from '@/components/buttons/IconButton';
import { AppText } from '@/components/text/AppText';

type SheetHeadingProps = {
  title: string;
  onClose: () => void;
  /** In place of the usual drawing. */
  cross?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** The title of a sheet, and at the other end its cross. */
export const SheetHeading = ({ title, onClose, cross, titleStyle, style }: SheetHeadingProps) => (
  <View style={[styles.row, style]}>
    <AppText role="heading" variation="h5" style={[styles.title, titleStyle]}>
      {title}
    </AppText>
    <CloseButton onPress={onClose}>{cross}</CloseButton>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
});
