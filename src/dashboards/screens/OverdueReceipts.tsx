import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { priceOf } from '@/accounting/data/amounts';
import type { TransactionRecord } from '@/accounting/data/transactions';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { TotalLine } from '@/components/lists/TotalLine';
import { Avatar } from '@/components/people/Avatar';
import { AppText } from '@/components/text/AppText';
import { RowDataCard } from '@/components/text/RowDataCard';
import type { ScreenProps } from '@/core/navigation';
import { rS, rV } from '@/core/theme/scale';
import { searchPauseMs, useOverdueReceiptsData } from '../data/attention';

export default function OverdueReceipts({ navigation }: ScreenProps<'OverdueReceipts'>) {
  const { t } = useTranslation();
  const { text, setText, search } = useSearchText(searchPauseMs);
  const list = useOverdueReceiptsData(search);

  return (
    <SafeView>
      <Header name={t('OverdueReceipts.title')} navigation={navigation} />
      <KivoSearchInputWithFilter hasFilter={false} inputOptions={{ value: text, onChangeText: setText }} />
      <TotalLine text={`${t('total')}: ${list.total ?? t('na')}`} />
      <EndlessList
        list={list}
        isNarrowed={search !== ''}
        empty={<NoData />}
        onRefresh={null}
        initialNumToRender={3}
        style={styles.list}
        renderItem={({ item }) => <ReceiptCard receipt={item} />}
      />
    </SafeView>
  );
}

function ReceiptCard({ receipt }: { receipt: TransactionRecord }) {
  const { t } = useTranslation();
  const { category, amount, due_on, left, assignee } = receipt;
  return (
    <RowDataCard
      paddingHeight={0}
      preRowsComponent={<Assignee name={assignee ?? ''} />}
      data={[
        { title: t('OverdueReceipts.transactionType'), subtitle: category?.name || t('na') },
        { title: t('OverdueReceipts.totalAmount'), subtitle: priceOf(amount) },
        { title: t('OverdueReceipts.dueDate'), subtitle: due_on || t('na') },
        { title: t('OverdueReceipts.remainingAmount'), subtitle: priceOf(left) },
      ]}
    />
  );
}

const longestName = 18;

function Assignee({ name }: { name: string }) {
  return (
    <View style={styles.assignee}>
      <Avatar text={name} ofAllWords />
      <AppText variation="web_button" numberOfLines={1} style={styles.name}>
        {name.length > longestName ? `${name.slice(0, longestName).trim()}…` : name}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  assignee: { flexDirection: 'row', alignItems: 'center', gap: rS(10), marginBottom: rV(14) },
  name: { flex: 1 },
});
