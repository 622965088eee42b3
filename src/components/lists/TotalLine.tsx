import { StyleSheet } from 'react-native';
import { AppText, type AppTextProps } from '@/components/text/AppText';
import { gutter, rV } from '@/core/theme/scale';

type TotalLineProps = Pick<AppTextProps, 'variation'> & { text: string };

/** Says above a list how many it holds. It keeps the gutter itself. */
export const TotalLine = ({ text, variation = 'label' }: TotalLineProps) => (
  <AppText variation={variation} style={styles.line}>
    {text}
  </AppText>
);

const styles = StyleSheet.create({ line: { marginHorizontal: gutter, marginTop: rV(14) } });
