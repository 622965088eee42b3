import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { MyDueItem } from '@/accounting/components/MyDueItem';
import type { FilterStatusValue } from '@/components/filters/AppDropDownSortFilter';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { NoRows } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { RenderList } from '@/components/lists/RenderList';
import { TotalLine } from '@/components/lists/TotalLine';
import type { ScreenProps } from '@/core/navigation';
import { searchFor } from '@/core/searchFor';
import { FilterListKind } from '@/data/catalogs';

/** Transactions that another screen has handed over. */
export default function AllTransactionsStaticDataScreen({
  route,
  navigation,
}: ScreenProps<'AllTransactionsStaticDataScreen'>) {
  const { t } = useTranslation();
  const [search, setSearch] = useState('');
  const [status, setStatus] = useState<FilterStatusValue>([]);

  const isFound = searchFor(search);
  const isAnyStatus = !(Number(status) > 0);
  const shown = (route.params?.staticDataArr ?? []).filter(
    ({ type, amount }) => isFound(type?.name, amount) && (isAnyStatus || Number(type?.id) === status),
  );

  return (
    <SafeView>
      <Header name={t('accounting.allTransactions')} navigation={navigation} />
      <KivoSearchInputWithFilter
        tabTitle={FilterListKind.MOVE_OUT_FILTER}
        inputOptions={{ value: search, onChangeText: setSearch }}
        filterStatusArray={[status, setStatus]}
        isMultiselect={false}
        isCheckBox={false}
      />
      <TotalLine variation="mediumText" text={`${t('total')}: ${shown.length}`} />
      <RenderList
        data={shown}
        keyExtractor={({ id }) => String(id)}
        initialNumToRender={10}
        renderItem={({ item }) => <MyDueItem data={item} comeFrom="LEASE_DETAILS" />}
        ListEmptyComponent={<NoRows list={{}} empty={<NoData />} isNarrowed={search !== ''} />}
      />
    </SafeView>
  );
}
