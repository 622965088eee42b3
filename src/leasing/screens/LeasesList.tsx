/*
 * Lists leases by tab, with search, sorting and filters, for the whole company or for the user
 * named in the route. Choices pass through two stages: chosen collects what is ticked in the
 * dropdown, and asked holds what the query is really using. They meet when the user applies,
 * refreshes or searches, so ticking a box does not reload the list. Switching tabs resets search
 * and both stages.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { evenly } from '@/components/buttons/BottomBar';
import { CardFoot } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
import { TopTabSelector } from '@/components/buttons/SegmentedControls';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import type { FilterChoice, SortChoice } from '@/components/filters/PropertiesSortAndFilterDropDown';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { RowDataCard } from '@/components/text/RowDataCard';
import { StatusBadge } from '@/components/text/StatusBadge';
import type { ScreenProps } from '@/core/navigation';
import { WP } from '@/core/theme/scale';
import { renderLeaseStatusColors } from '@/properties/data/statuses';
import { CardHead } from '../components/CardHead';
import {
  formatLeaseData,
  LeaseFilterAndSortDTO,
  type LeaseListRecord,
  type LeaseTabFilter,
  type LeaseType,
  LeaseTypes,
  leaseTabs,
  useLeasesList,
} from '../data/leasesList';

/**
 * Shared by the buttons and their titles, so the two arrays stay in the same order.
 */
const tabs = Object.values(LeaseTypes);

/** The company's leases or those of one tenant: the current ones, and the archive. */
export default function LeasesList({ route, navigation }: ScreenProps<'LeasesList'>) {
  const { t } = useTranslation();
  const [type, setType] = useState<LeaseType>(LeaseTypes.ALL_LEASES);
  const { text, setText, search, clear } = useSearchText();

  // Choices count from the moment when the list begins again: by Apply, Clear, a pull or a new search.
  const [chosen, setChosen] = useState<LeaseTabFilter>();
  const [asked, setAsked] = useState<{ search: string; filter?: LeaseTabFilter }>({ search });
  // Setting state during render is allowed here because the condition ends it: React renders again
  // at once, and by then asked.search equals search. A new search also takes up the filters chosen
  // so far.
  if (asked.search !== search) setAsked({ search, filter: chosen });

  const optionsOf = (filter?: LeaseTabFilter) => LeaseFilterAndSortDTO(filter, type);
  // An empty search is sent as undefined, and without a userID in the route the list is not
  // limited to one tenant.
  const list = useLeasesList({
    type,
    search: search || undefined,
    userID: route.params?.userID,
    ...optionsOf(asked.filter),
  });
  // If the choices lead to the same options as before, the query would not change, so the list is
  // restarted by hand; otherwise updating asked changes the query. The comparison uses the
  // finished options, and JSON leaves out undefined fields, so { days: undefined } equals an empty
  // object.
  const begin = () =>
    JSON.stringify(optionsOf(asked.filter)) === JSON.stringify(optionsOf(chosen))
      ? list.restart()
      : setAsked({ search, filter: chosen });

  // Pressing the open tab does nothing, which keeps its search and filters. On a real switch
  // everything is emptied together with the type, as filters belong to one tab and must not be
  // applied to another.
  const switchTo = (next: LeaseType) => {
    if (next === type) return;
    clear();
    setChosen(undefined);
    setAsked({ search: '' });
    setType(next);
  };
  // Spreading the earlier choices keeps the ticked filters when only the sorting changes.
  const onSelectSortCB = ({ sortBy, sortDirection }: SortChoice) =>
    setChosen(now => ({ ...now, sortBy, sortDirection }));
  // The choice is keyed by tab, so the computed key picks out the ticks of the open one. They
  // arrive as one mixed list and are split by kind: a status with id 3 and a days entry with id 30
  // give types [3] and days [30].
  const onSelectMultiOptionsCB = ({ [type]: ticked }: FilterChoice) => {
    const idsOf = (kind: string) =>
      ticked?.filter(({ filterType }) => filterType === kind).map(({ id }) => id);
    // With the last tick gone, the tab shows its own leases again.
    const types = ticked?.length ? idsOf('status') : undefined;
    // With only a days entry ticked, types is an empty array and not undefined, which tells that
    // the user has made a choice.
    setChosen(now => ({ ...now, types, days: idsOf('days_remaining') }));
  };

  // The key gives each tab a fresh list, so scroll position does not carry over. For isNarrowed
  // the presence of types is enough, since it is undefined without ticks, but days can be an empty
  // array, which is truthy, and needs its length checked.
  return (
    <SafeView>
      <Header name={t('leasing.leasing')} navigation={navigation} />
      <KivoSearchInputWithFilter
        tabTitle={type}
        inputOptions={{ value: text, onChangeText: setText }}
        hasFilter={false}
        hasPropertiesFilter
        propertyFilterOptions={{
          activeTab: type,
          sortOptions: leaseTabs[type].sorts,
          filterMultiOptions: leaseTabs[type].filters,
          onSelectSortCB,
          onSelectMultiOptionsCB,
          onApplyPressCB: begin,
        }}
      />
      <TopTabSelector
        buttons={tabs}
        customTitles={tabs.map(tab => t(leaseTabs[tab].title))}
        width={WP(92)}
        state={[type, switchTo]}
      />
      <EndlessList
        key={type}
        list={list}
        isNarrowed={search !== '' || Boolean(asked.filter?.types || asked.filter?.days?.length)}
        renderItem={({ item }) => <ListItem item={item} type={type} />}
        empty={{
          type: 'noTypes',
          hasButton: false,
          title: t('leasing.noLeaseTitle'),
          subTitle: t('leasing.noLeaseSubtitle'),
        }}
        onRefresh={begin}
      />
    </SafeView>
  );
}

/**
 * The open tab's type is passed along because formatLeaseData picks the rows with it. Only the id
 * goes to the details screen, which loads the lease anew.
 */
function ListItem({ item, type }: { item: LeaseListRecord; type: LeaseType }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <RowDataCard
      paddingHeight={0}
      preRowsComponent={
        <CardHead title={item.contract_number ?? t('na')} caption={t('leasing.leaseNumber')}>
          {item.status && <StatusBadge status={item.status} renderStatusColors={renderLeaseStatusColors} />}
        </CardHead>
      }
      data={formatLeaseData(item, type, t)}
      postRowsComponent={
        <CardFoot>
          <MainButton
            variation="textSolid"
            title={t('viewDetails')}
            onPress={() => navigation.navigate('LeaseDetails', { id: item.id })}
            styleButton={evenly}
          />
        </CardFoot>
      }
    />
  );
}
