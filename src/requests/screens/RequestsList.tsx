import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useAsked } from '@/components/alerts/useAsked';
import { Plus } from '@/components/buttons/Plus';
import { ButtonGroup } from '@/components/buttons/SegmentedControls';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { NoData } from '@/components/lists/NoData';
import BrandConfig from '@/core/config/tenant';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import {
  isUserAnOwnerOrTenant,
  isUserAProfessional,
  isUserASubManager,
  useAbility,
} from '@/core/permissions';
import { useAppSelector, useRole } from '@/core/store/store';
import { gutter, rF } from '@/core/theme/scale';
import { FilterListKind } from '@/data/catalogs';
import { QRIcon } from '@/icons/general';
import { CancelVisitSheet } from '@/visitors/components/CancelVisitSheet';
import { HistorySection } from '@/visitors/components/HistorySection';
import { QRCodeScanner } from '@/visitors/components/QRCodeScanner';
import { VisitorRequestCard } from '@/visitors/components/VisitorRequestCard';
import { useVisitorsListData, type VisitorRequestRecord } from '@/visitors/data/visitorRequests';
import { CancelRequestSheet } from '../components/CancelRequestSheet';
import { CancelManagerRequestPopUp, CompleteManagerRequestPopUp } from '../components/ManagerRequestPopUps';
import { RequestItemCard } from '../components/RequestItemCard';
import { SERVICE_CATEGORIES, useRequestsMainCategoriesData } from '../data/categories';
import {
  categoryOf,
  isManagerRequest,
  type RequestsListOptions,
  type ServiceRequestRecord,
  useRequestsListData,
} from '../data/requests';

const { REQUESTS_TAB, COMPLAINTS_TAB, VISITOR_TAB } = FilterListKind;
const { HOME_SERVICE, NEIGHBOURHOOD, MANAGER_REQUEST } = SERVICE_CATEGORIES;

const tabs = [REQUESTS_TAB, COMPLAINTS_TAB, VISITOR_TAB] as const;
type Tab = (typeof tabs)[number];

const tabTable = {
  [REQUESTS_TAB]: { title: 'Home', subject: 'homeServices' },
  [COMPLAINTS_TAB]: { title: 'requests.neighborhoodRequests', subject: 'neighbourhoodServices' },
  [VISITOR_TAB]: { title: 'visitors', subject: 'visitorAccess' },
} as const;

function titleOf(role?: string) {
  if (isUserAProfessional(role)) return 'professtional.home';
  if (isUserASubManager(role)) return 'dashboardTab';
  return isUserAnOwnerOrTenant(role) ? 'requests.myRequests' : 'requestsTab';
}

function categoriesOf(tab: Tab) {
  if (tab === COMPLAINTS_TAB) return NEIGHBOURHOOD.id;
  return BrandConfig.managerRequests ? [HOME_SERVICE.id, MANAGER_REQUEST.id] : HOME_SERVICE.id;
}

/** A resident's own requests, a professional's jobs, or all of the company's. */
export default function RequestsList({ route: { params }, navigation }: ScreenProps<'RequestsList'>) {
  const { t } = useTranslation();
  const role = useRole() ?? undefined;
  const ability = useAbility();
  const { text, setText, search, clear } = useSearchText();

  // Residents have a tab of their own for visitors.
  const shown = tabs.filter(
    one =>
      ability.can('VIEW', tabTable[one].subject) && !(one === VISITOR_TAB && isUserAnOwnerOrTenant(role)),
  );
  const asked = params?.activeTab === 'NEIGHBORHOOD' ? COMPLAINTS_TAB : (shown[0] ?? REQUESTS_TAB);
  const opening = isUserAProfessional(role) ? REQUESTS_TAB : asked;

  /** The route's status belongs to the tab that it was given for. */
  const start = (tab: Tab) => ({
    params,
    tab,
    filter: tab === opening && params?.filterId ? [params.filterId] : [],
  });
  const [view, setView] = useState(start(opening));
  if (view.params !== params) {
    setView(start(opening));
    // Whoever asks for a status wants all that have it, not what an earlier search leaves of them.
    if (params?.filterId) clear();
  }
  const { tab, filter } = view;

  const visitors = useVisitorsListData({ search, status: filter, enabled: tab === VISITOR_TAB });
  const mayAdd = ability.can('CREATE', tabTable[tab].subject);
  const tabButtons = shown.length > 0 && (
    <ButtonGroup
      buttons={shown.map(String)}
      customTitles={shown.map(one => t(tabTable[one].title))}
      state={[String(tab), next => Number(next) !== tab && setView(start(Number(next) as Tab))]}
      styleMainContainer={styles.tabs}
      styleTextTitle={styles.tabTitle}
    />
  );

  return (
    <SafeView>
      <Header name={t(titleOf(role))} navigation={navigation} tabs hasWhatsupIcon />
      <KivoSearchInputWithFilter
        tabTitle={tab}
        role={role}
        inputOptions={{ value: text, onChangeText: setText }}
        filterStatusArray={[filter, (ids: number[]) => setView({ ...view, filter: ids })]}
      />
      {tab === VISITOR_TAB && <HistorySection total={visitors.total} />}
      {tabButtons}
      {tab === VISITOR_TAB ? (
        <Visitors
          list={visitors}
          role={role}
          isBesideAdd={mayAdd}
          isNarrowed={search !== '' || filter.length > 0}
        />
      ) : (
        <Requests search={search} filter={filter} rf_category_id={categoriesOf(tab)} role={role} />
      )}
      {mayAdd && <Plus onPress={() => navigation.navigate('AddMainRequestsType')} />}
    </SafeView>
  );
}

const popUps = {
  cancel: CancelRequestSheet,
  cancelOfManager: CancelManagerRequestPopUp,
  complete: CompleteManagerRequestPopUp,
};

type Question = { popUp: keyof typeof popUps; request: { id: number } };

function Requests({ role, ...options }: RequestsListOptions & { role?: string }) {
  const list = useRequestsListData(options);
  const categories = useRequestsMainCategoriesData();
  useRefetchOnFocus(list.refetch);
  useRefetchOnFocus(categories.refetch);

  const { about, visible, ask, close } = useAsked<Question>();
  const PopUp = popUps[about?.popUp ?? 'cancel'];

  const renderItem = useCallback(
    ({ item }: { item: ServiceRequestRecord }) => (
      <RequestItemCard
        item={item}
        role={role}
        serviceSettings={categoryOf(item, categories.data)}
        onCancelPress={() =>
          ask({ popUp: isManagerRequest(item) ? 'cancelOfManager' : 'cancel', request: item })
        }
        onCompletePress={() => ask({ popUp: 'complete', request: item })}
      />
    ),
    [role, categories.data, ask],
  );

  return (
    <>
      {categories.isLoadingError && !isUserAnOwnerOrTenant(role) && (
        <LoadFailedLine hasPadding onRetry={categories.refetch} />
      )}
      <EndlessList
        list={list}
        empty={<NoData />}
        isNarrowed={Boolean(options.search || options.filter?.length)}
        onRefresh={() => {
          list.restart();
          void categories.refetch();
        }}
        reusesRows
        renderItem={renderItem}
      />
      {/* Asked again about the same request, it still knows of what is under way. */}
      {about && <PopUp key={about.request.id} request={about.request} visible={visible} onClose={close} />}
    </>
  );
}

type VisitorsProps = {
  list: ReturnType<typeof useVisitorsListData>;
  role?: string;
  isBesideAdd: boolean;
  isNarrowed: boolean;
};

function Visitors({ list, role, isBesideAdd, isNarrowed }: VisitorsProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isEnabled = useAppSelector(state => Boolean(state.user.data?.visitor_access_enabled));
  useRefetchOnFocus(list.refetch);
  const cancelling = useAsked<VisitorRequestRecord>();
  const [isScanning, setIsScanning] = useState(false);

  const open = (id: number | string) => navigation.navigate('VisitorDetails', { id });

  return (
    <>
      <EndlessList
        list={list}
        empty={<NoData />}
        isNarrowed={isNarrowed}
        renderItem={({ item }) => (
          <VisitorRequestCard
            item={item}
            isVisitorEnabled={isEnabled}
            onCancelRequest={cancelling.ask}
            onViewDetailsPress={open}
          />
        )}
      />
      <CancelVisitSheet
        key={cancelling.about?.id}
        request={cancelling.visible ? cancelling.about : undefined}
        onClose={cancelling.close}
      />
      {isUserAProfessional(role) && !cancelling.visible && (
        <>
          <Plus
            label={t('scanQR1')}
            customIcon={<QRIcon />}
            onPress={() => setIsScanning(true)}
            style={isBesideAdd && styles.aside}
          />
          <QRCodeScanner
            isVisible={isScanning}
            onCloseScanner={() => setIsScanning(false)}
            onQRScannerRead={([code]) => {
              setIsScanning(false);
              if (code?.value) open(code.value);
            }}
          />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  tabs: { marginHorizontal: gutter },
  tabTitle: { fontSize: rF(13) },
  aside: { end: gutter },
});
