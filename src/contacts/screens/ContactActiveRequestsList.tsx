import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useAsked } from '@/components/alerts/useAsked';
import { TopTabSelector } from '@/components/buttons/SegmentedControls';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList, type EndlessListProps } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store/store';
import { rF, WP } from '@/core/theme/scale';
import { FilterListKind } from '@/data/catalogs';
import { OwnerTenantActiveRequestCardItem } from '@/requests/components/ActiveRequests';
import { SERVICE_CATEGORIES } from '@/requests/data/categories';
import { useRequestsListData } from '@/requests/data/requests';
import { CancelVisitSheet } from '@/visitors/components/CancelVisitSheet';
import { VisitorRequestCard } from '@/visitors/components/VisitorRequestCard';
import { useVisitorsListData, type VisitorRequestRecord } from '@/visitors/data/visitorRequests';
import { TotalSection } from '../components/TotalSection';

const { REQUESTS_TAB, COMPLAINTS_TAB, VISITOR_TAB } = FilterListKind;
const { HOME_SERVICE, NEIGHBOURHOOD } = SERVICE_CATEGORIES;

const tabs = [REQUESTS_TAB, COMPLAINTS_TAB, VISITOR_TAB] as const;
type Tab = (typeof tabs)[number];

/** The open requests and visits of one person, or of one lease. */
export default function ContactActiveRequestsList({
  route,
  navigation,
}: ScreenProps<'ContactActiveRequestsList'>) {
  const { t } = useTranslation();
  const { id, leaseID, showOnlyActiveStatusInFilter } = route.params;
  const [tab, setTab] = useState<Tab>(REQUESTS_TAB);
  const [statuses, setStatuses] = useState<number[]>([]);
  const { text, setText, search, clear } = useSearchText();

  const changeTab = (next: Tab) => {
    if (next === tab) return;
    setTab(next);
    setStatuses([]);
    clear();
  };
  const asked: Asked = { search, statuses, userID: id, rf_lease_id: leaseID, isActiveRequest: 1 };

  return (
    <SafeView>
      <Header name={t('ViewTenant.Active Requests')} navigation={navigation} />
      <KivoSearchInputWithFilter
        tabTitle={tab}
        isCheckBox
        showOnlyActiveStatusInFilter={showOnlyActiveStatusInFilter}
        inputOptions={{ value: text, onChangeText: setText }}
        filterStatusArray={[statuses, setStatuses]}
      />
      <TopTabSelector
        buttons={tabs}
        customTitles={[t('Home'), t('requests.neighborhoodRequests'), t('visitors')]}
        width={WP(92)}
        state={[tab, changeTab]}
        styleTextTitle={styles.tab}
      />
      {tab === VISITOR_TAB ? (
        <Visits {...asked} />
      ) : (
        <Requests {...asked} rf_category_id={tab === REQUESTS_TAB ? HOME_SERVICE.id : NEIGHBOURHOOD.id} />
      )}
    </SafeView>
  );
}

type Asked = {
  search: string;
  statuses: number[];
  userID?: number;
  rf_lease_id?: number;
  isActiveRequest: 1;
};

function Requests({ search, statuses, ...whose }: Asked & { rf_category_id: number }) {
  const list = useRequestsListData({ ...whose, search: search || undefined, filter: statuses });
  useRefetchOnFocus(list.refetch);
  return (
    <CountedList
      list={list}
      isNarrowed={search !== '' || statuses.length > 0}
      renderItem={({ item }) => <OwnerTenantActiveRequestCardItem item={item} />}
    />
  );
}

function Visits({ statuses, ...whose }: Asked) {
  const isEnabled = useAppSelector(state => Boolean(state.user.data?.visitor_access_enabled));
  const list = useVisitorsListData({ ...whose, status: statuses });
  useRefetchOnFocus(list.refetch);
  const canceled = useAsked<VisitorRequestRecord>();
  return (
    <>
      <CountedList
        list={list}
        isNarrowed={whose.search !== '' || statuses.length > 0}
        renderItem={({ item }) => (
          <VisitorRequestCard
            item={item}
            fromActiveRequests
            isVisitorEnabled={isEnabled}
            onCancelRequest={canceled.ask}
          />
        )}
      />
      <CancelVisitSheet
        key={canceled.about?.id}
        request={canceled.visible ? canceled.about : undefined}
        onClose={canceled.close}
      />
    </>
  );
}

function CountedList<Row>(props: EndlessListProps<Row> & { list: { total?: number } }) {
  const { t } = useTranslation();
  return (
    <>
      <TotalSection title={`${t('totalRequests')}: ${props.list.total ?? ''}`} />
      <EndlessList
        empty={<NoData style={styles.none} />}
        initialNumToRender={10}
        customContentContainerStyle={styles.rows}
        {...props}
      />
    </>
  );
}

const styles = StyleSheet.create({
  tab: { fontSize: rF(13) },
  rows: { gap: 20, paddingBottom: 50 },
  none: { marginTop: 100 },
});
