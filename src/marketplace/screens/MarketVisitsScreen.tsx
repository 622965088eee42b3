import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useAsked } from '@/components/alerts/useAsked';
import { SafeView } from '@/components/frame/SafeView';
import { SearchInput } from '@/components/inputs/SearchInput';
import { EndlessList } from '@/components/lists/EndlessList';
import { openSheet, SHEET_TYPES } from '@/components/sheets/SheetModal';
import { useRefetchOnFocus } from '@/core/lists';
import { CancelVisitSheet } from '../components/CancelVisitSheet';
import { MarketVisitCard } from '../components/MarketVisitCard';
import { MarketVisitFilterSheet } from '../components/MarketVisitFilterSheet';
import { TabHeader } from '../components/TabHeader';
import { useIsMarketSignedIn } from '../data/account';
import { useIsScheduling, useVisits } from '../data/visits';

export default function MarketVisitsScreen() {
  const { t } = useTranslation('market');
  const isSignIn = useIsMarketSignedIn();
  return (
    <SafeView>
      <TabHeader title={t('visits')} />
      {isSignIn && <OwnVisits />}
    </SafeView>
  );
}

function OwnVisits() {
  const { t } = useTranslation('market');
  const [status_id, setStatus] = useState<number>();
  const [search, setSearch] = useState('');
  const cancelling = useAsked<number>();
  const visits = useVisits({ status_id, search: search || undefined });
  // The company completes and rejects visits meanwhile.
  useRefetchOnFocus(visits.refetch);
  const isNarrowed = Boolean(status_id || search);

  // They could hide the visit that is being scheduled in another tab.
  if (useIsScheduling() && isNarrowed) {
    setStatus(undefined);
    setSearch('');
  }

  return (
    <>
      <SearchInput
        hasFilter
        placeholder={t('search')}
        value={search}
        onChangeText={setSearch}
        onFilterPress={() => openSheet(SHEET_TYPES.MARKET_VISIT_FILTER)}
      />
      <EndlessList
        list={visits}
        isNarrowed={isNarrowed}
        empty={{
          type: 'noTypes',
          title: t('noVisitScheduled'),
          subTitle: t('noVisitScheduledDesc'),
          hasButton: false,
        }}
        renderItem={({ item }) => (
          <MarketVisitCard item={item} onCancelPress={() => cancelling.ask(item.id)} />
        )}
      />
      {cancelling.about && (
        <CancelVisitSheet
          key={cancelling.about}
          id={SHEET_TYPES.MARKET_VISIT_CANCEL}
          visitId={cancelling.about}
          opening={cancelling.key}
          isOfList
        />
      )}
      <MarketVisitFilterSheet
        id={SHEET_TYPES.MARKET_VISIT_FILTER}
        selectedFilter={status_id}
        onFilterSelect={setStatus}
      />
    </>
  );
}
