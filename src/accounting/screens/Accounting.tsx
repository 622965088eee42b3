/*
 * Shows the transactions as an endless list under three filter buttons, with a graph for finance
 * roles and a search field. The filter is a number, 0 for all, 1 for money in and 2 for money out,
 * and it picks the list, the graph series and the form behind the plus button. `isSearching` tells
 * whether the latest load comes from typing or from a change of filter, which decides whether the
 * global loader covers the screen. The period is held here and given to the graph hooks.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Plus } from '@/components/buttons/Plus';
import { AppButtonGroup } from '@/components/buttons/SegmentedControls';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { useGlobalLoader } from '@/components/lists/useGlobalLoader';
import type { ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, Can, UserRoles } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { gutter, rV } from '@/core/theme/scale';
import { leaveBreadcrumb } from '@/device/crashReports';
import { GraphCard } from '../components/GraphCard';
import { TransactionItem } from '../components/TransactionItem';
import { TwoMonthPiker } from '../components/TwoMonthPiker';
import { boundOf, defaultPeriod, type Period, useGraphData } from '../data/graph';
import { type TransactionFilter, useSendReminder, useTransactionsListData } from '../data/transactions';

/**
 * Typed as unknown so that `includes` accepts whatever `useRole` returns. Other roles get the
 * search field and the list without the graph card.
 */
const financeRoles: unknown[] = [UserRoles.Admin, UserRoles.AccountAdmin, UserRoles.Accounting];

/** The company's transactions: all of them, or those of one direction. */
export default function Accounting({ route, navigation }: ScreenProps<'AccountingScreen'>) {
  const { t } = useTranslation();
  const role = useRole();
  // `void` drops the call's result, because React would take a returned value for the effect's
  // cleanup.
  useEffect(() => void leaveBreadcrumb('Accounting'), []);

  // The route's filter counts only at the first render; later parameters don't move the buttons.
  const [filter, setFilter] = useState(route.params?.filter ?? 0);
  const { text, setText, search, clear } = useSearchText();
  // Another filter begins empty, behind the loader. A search doesn't: the loader would take its keyboard away.
  const [isSearching, setIsSearching] = useState(false);
  const list = useTransactionsListData(filter, search, isSearching);
  useGlobalLoader(list.isLoading && !isSearching);
  const reminder = useSendReminder();

  const [period, setPeriod] = useState(defaultPeriod);
  const [isPicking, setIsPicking] = useState(false);
  // All three hooks run at each render, whatever the filter or role, since React needs the same
  // hooks in the same order. The array's positions match the filter numbers, so `series[filter]`
  // is the right one.
  const series = [useGraphData(0, period), useGraphData(1, period), useGraphData(2, period)] as const;

  const show = (next: number) => {
    // Pressing the button already chosen must not throw away the period the user has picked.
    if (next === filter) return;
    setFilter(next as TransactionFilter);
    setIsSearching(false);
    // Each filter starts from the default period again, computed anew at that moment.
    setPeriod(defaultPeriod());
  };
  // The flag is set together with the text, so that by the time the search loads the loader is
  // already held back. It stays set until another filter is chosen.
  const type = (typed: string) => {
    setIsSearching(true);
    setText(typed);
  };
  // Only a finished choice gets here; dismissing the picker closes it and leaves the period as it
  // was.
  const showPeriod = (picked: Period) => {
    setPeriod(picked);
    setIsPicking(false);
    list.restart();
  };
  // The search is cleared before leaving, so the list isn't still narrowed on return. Filter 2
  // opens the money-out form with type 'out'; 0 and 1 both open the general recording screen.
  const add = () => {
    clear();
    if (filter === 2) navigation.navigate('RecordMoneyOut', { type: 'out' });
    else navigation.navigate('RecordTransaction');
  };

  return (
    <SafeView>
      <Header
        name={t(role === UserRoles.Tenant ? 'paymentsTab' : 'accountingTab')}
        navigation={navigation}
        tabs
        hasWhatsupIcon
      />
      <AppButtonGroup
        buttons={[t('accounting.all'), t('accounting.moneyIn'), t('accounting.moneyOut')]}
        state={[filter, show]}
        style={styles.filters}
      />
      <TwoMonthPiker
        visiable={isPicking}
        onRequestClose={() => setIsPicking(false)}
        onDone={({ start, end }) => showPeriod({ start: boundOf(start), end: boundOf(end) })}
      />
      <EndlessList
        // A search doesn't scroll to the top: its field stands under the graph, and would slide behind the keyboard.
        list={{ ...list, hash: `${filter}` }}
        isNarrowed={search !== ''}
        empty={<NoData style={styles.nothing} />}
        ListHeaderComponent={
          <View style={styles.head}>
            {financeRoles.includes(role) && (
              <GraphCard
                filter={filter}
                series={series[filter]}
                period={`${period.start.string} - ${period.end.string}`}
                onPeriodPress={() => setIsPicking(true)}
              />
            )}
            <KivoSearchInputWithFilter
              inputOptions={{ value: text, onChangeText: type }}
              hasFilter={false}
              hasPadding={false}
            />
          </View>
        }
        renderItem={({ item }) => (
          <TransactionItem item={item} onReminderClick={id => reminder.mutate({ id })} />
        )}
      />
      <Can I={AbilityActions.CREATE} a={AbilitySubjects.TRANSACTIONS}>
        <Plus onPress={add} />
      </Can>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  filters: { width: '100%', paddingHorizontal: gutter },
  head: { gap: rV(15), marginBottom: rV(4) },
  nothing: { height: 'auto', marginTop: rV(24) },
});
