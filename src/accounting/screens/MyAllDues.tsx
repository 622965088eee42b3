import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { TotalLine } from '@/components/lists/TotalLine';
import type { ScreenProps } from '@/core/navigation';
import { FilterListKind } from '@/data/catalogs';
import { MyDueItem } from '../components/MyDueItem';
import { useDuesData } from '../data/dues';

/** All dues of a lease, of a contact, or of the signed-in user. */
export default function MyAllDues({ route, navigation }: ScreenProps<'MyAllDues'>) {
  const { t } = useTranslation();
  const { fromContact, comeFrom, leaseID, userID } = route.params ?? {};
  const { text, setText, search } = useSearchText();
  const [status, setStatus] = useState<number>();
  const dues = useDuesData({ comeFrom, leaseID, userID, search: search || undefined, status });

  return (
    <SafeView>
      <Header name={t(fromContact ? 'accounting.allTransactions' : 'myDues')} navigation={navigation} />
      <KivoSearchInputWithFilter
        inputOptions={{ value: text, onChangeText: setText }}
        tabTitle={fromContact ? FilterListKind.CONTACT_TRANSACTIONS : FilterListKind.MY_DUES}
        filterStatusArray={[status, setStatus]}
        isMultiselect={false}
        isCheckBox={false}
      />
      <TotalLine text={`${t('total')}: ${dues.total ?? t('na')}`} />
      <EndlessList
        list={dues}
        isNarrowed={search !== '' || Number(status) > 0}
        empty={<NoData />}
        renderItem={({ item }) => <MyDueItem data={item} fromContact={fromContact} comeFrom={comeFrom} />}
      />
    </SafeView>
  );
}
