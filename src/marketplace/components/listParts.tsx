import { StyleSheet } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { gutter, rV } from '@/core/theme/scale';
import { i18n } from '@/localization/i18n';

/** For a list that has found nothing. */
export const noResult = () =>
  ({
    type: 'result',
    title: i18n.t('noResultFound', { ns: 'market' }),
    subTitle: i18n.t('noResultFoundSub', { ns: 'market' }),
  }) as const;

export const TotalLine = ({ label, total }: { label: string; total: number }) => (
  <AppText variation="label" style={styles.total}>{`${label}: ${total}`}</AppText>
);

const styles = StyleSheet.create({ total: { marginHorizontal: gutter, marginTop: rV(16) } });
