import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { useGlobalLoader } from '@/components/lists/useGlobalLoader';
import { AppText } from '@/components/text/AppText';
import { leftToRight } from '@/core/format';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { IS_RTL, rS, rV } from '@/core/theme/scale';
import { TransactionStatus } from '../components/TransactionStatus';
import { holds, type TransactionRecord, useTransactionHistoryData } from '../data/transactions';

/** All transactions of one contact. The search looks through those that have been loaded. */
export default function TransactionHistory({ route, navigation }: ScreenProps<'TransactionHistory'>) {
  const { t } = useTranslation();
  const [search, setSearch] = useState('');
  const history = useTransactionHistoryData(route.params.contact);
  useRefetchOnFocus(history.refetch);
  useGlobalLoader(history.isLoading);

  // The end of a few found rows is always in view, and would ask for every page.
  const list = search
    ? { ...history, data: history.data?.filter(row => holds(row, search)), loadMore: undefined }
    : history;

  return (
    <SafeView>
      <Header name={t('TransactionHistory')} navigation={navigation} />
      <KivoSearchInputWithFilter
        inputOptions={{ value: search, onChangeText: setSearch }}
        hasFilter={false}
      />
      <EndlessList
        list={list}
        isNarrowed={search !== ''}
        empty={<NoData />}
        renderItem={({ item }) => <Entry item={item} />}
      />
    </SafeView>
  );
}

function Entry({ item: { category, assignee, type, due_on } }: { item: TransactionRecord }) {
  const { t } = useTranslation();
  const name = assignee?.trim() || t('na');
  const deed = `${name} ${t('recordTransaction.recordedPayment')}`;
  return (
    <CardWithShadow style={styles.card}>
      <View style={styles.head}>
        <AppText variation="mediumButton_black" style={styles.title}>
          {`${category?.name || t('na')} - ${name}`}
        </AppText>
        <TransactionStatus status={type} />
      </View>
      <AppText variation="smallText">{IS_RTL ? deed : leftToRight(deed)}</AppText>
      <AppText variation="label">{due_on}</AppText>
    </CardWithShadow>
  );
}

const styles = StyleSheet.create({
  card: { gap: rV(6) },
  head: { flexDirection: 'row', alignItems: 'center', gap: rS(8) },
  title: { flex: 1 },
});
