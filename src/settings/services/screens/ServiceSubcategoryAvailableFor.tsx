/*
 * Shows where a sub-category is available, in two tabs for communities and buildings. The selected
 * tab decides which component is mounted; each calls its own query hook and hands the result to
 * one shared list.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ButtonGroup } from '@/components/buttons/SegmentedControls';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import type { ListState } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { ServiceCommunityBuildingCard } from '../components/ServiceCommunityBuildingCard';
import {
  type AvailableForPropertyRecord,
  useServiceAvailableForBuildingsData,
  useServiceAvailableForCommunitiesData,
} from '../data/subcategories';

/**
 * These values identify the tabs in both the button group and the state. The titles given to the
 * group are matched by position, so they must stay in the same order as the buttons.
 */
const COMMUNITY = 1;
const BUILDING = 2;

export default function ServiceSubcategoryAvailableFor({
  route,
  navigation,
}: ScreenProps<'ServiceSubcategoryAvailableFor'>) {
  const { t } = useTranslation();
  const [tab, setTab] = useState(COMMUNITY);
  return (
    <SafeView>
      <Header name={t('availableFor')} navigation={navigation} />
      <ButtonGroup
        buttons={[COMMUNITY, BUILDING]}
        customTitles={[t('properties.communities'), t('properties.buildings')]}
        state={[tab, setTab]}
      />
      {tab === COMMUNITY ? <Communities {...route.params} /> : <Buildings {...route.params} />}
    </SafeView>
  );
}

type TabProps = { subcategoryID: number };

/**
 * The hook is called while the element is being built, which is valid because it runs on each
 * render of this component. Keeping the two tabs as separate components means that only the
 * selected one runs its query, and that switching unmounts the other.
 */
const Communities = ({ subcategoryID }: TabProps) => (
  <Places list={useServiceAvailableForCommunitiesData(subcategoryID)} />
);

const Buildings = ({ subcategoryID }: TabProps) => (
  <Places list={useServiceAvailableForBuildingsData(subcategoryID)} />
);

/**
 * The counts pass through Number because the card is given numeric props: "12" becomes 12, and
 * null becomes 0.
 */
const Places = ({ list }: { list: ListState<AvailableForPropertyRecord> }) => (
  <EndlessList
    list={list}
    empty={<NoData />}
    renderItem={({ item }) => (
      <ServiceCommunityBuildingCard
        name={item.name}
        location={item.location}
        noOfRequestRaised={Number(item.requests_count)}
        totalIncome={Number(item.total_income)}
      />
    )}
  />
);
