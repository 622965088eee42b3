import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { gutter, rS, rV } from '@/core/theme/scale';

/** How many requests a list has, and the way to the past ones. A list that has not loaded has no total. */
export function HistorySection({ total }: { total?: number }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <View style={styles.row}>
      <AppText variation="mediumText" style={styles.total}>
        {total !== undefined && `${t('totalRequests')}: ${total}`}
      </AppText>
      <MainButton
        variation="textFill"
        title={t('common.viewHistory')}
        onPress={() => navigation.navigate('VisitorAccessHistory')}
        styleButton={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(12),
    marginTop: rV(14),
    paddingHorizontal: gutter,
  },
  total: { flex: 1 },
  button: { height: 36 },
});
