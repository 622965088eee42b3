import { StyleSheet } from 'react-native';
import { NoDataContent } from '@/components/lists/NoDataContent';
import { rV } from '@/core/theme/scale';

/** An empty section of a page that has others. */
export const NothingYet = (texts: { title: string; subTitle: string }) => (
  <NoDataContent {...texts} type="noTypes" hasButton={false} mainContainerStyle={styles.section} />
);

const styles = StyleSheet.create({ section: { minHeight: 'auto', paddingVertical: rV(16) } });
