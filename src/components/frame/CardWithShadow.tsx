import { StyleSheet, View, type ViewProps } from 'react-native';
import { theme } from '@/core/theme/theme';

/** The white card of notifications, transactions and places. */
export const CardWithShadow = ({ children, style }: Pick<ViewProps, 'children' | 'style'>) => (
  <View style={[styles.card, style]}>{children}</View>
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: theme.whiteColor,
    borderRadius: 8,
    padding: 16,
    shadowColor: '#c4c4c4',
    shadowOffset: { width: 0, height: 0 },
    shadowOpacity: 0.8,
    shadowRadius: 10,
    elevation: 10,
  },
});
