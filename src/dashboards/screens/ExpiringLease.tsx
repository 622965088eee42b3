/*
 * Lists expiring leases in three sections that fold open, with one search over all of them. Each
 * section is a paged query of its own, and its bar, cards and failure line are flattened into the
 * rows of a single list. Leaving the screen or coming back to it clears the search and starts the
 * lists afresh.
 */
import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { AccordionBar } from '@/components/lists/Accordion';
import { NoRows } from '@/components/lists/EndlessList';
import { LoadFailed, LoadFailedLine } from '@/components/lists/LoadFailed';
import { NoData } from '@/components/lists/NoData';
import { RenderList } from '@/components/lists/RenderList';
import { useGlobalLoader } from '@/components/lists/useGlobalLoader';
import { retryOf } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { rS } from '@/core/theme/scale';
import { LeaseDetailsCard } from '../components/LeaseDetailsCard';
import { searchPauseMs, useExpiringLeasesSection } from '../data/attention';

type Section = ReturnType<typeof useExpiringLeasesSection>;

/** The bars and the cards of all sections are the rows of one list, so that only those in sight are drawn. */
type Row = { key: string; view: ReactElement; onSeen?: () => void };

export default function ExpiringLease({ navigation }: ScreenProps<'ExpiringLease'>) {
  const { t } = useTranslation();
  const { text, setText, search, clear } = useSearchText(searchPauseMs);
  // Keyed by the section's title. A title that isn't there counts as closed, so all sections start
  // folded.
  const [opened, setOpened] = useState<Record<string, boolean>>({});
  // The hook is called three times in a fixed order, as React requires the same hooks on every
  // render.
  const sections = [
    useExpiringLeasesSection(1, search),
    useExpiringLeasesSection(2, search),
    useExpiringLeasesSection(3, search),
  ];

  const restart = () => {
    for (const { list } of sections) list.restart();
  };
  // As an effect event it sees the current search and lists, although the listeners below are
  // added just once for a navigation object. A plain function would keep the values of the first
  // render, and would take a search typed since then for an empty one.
  const reset = useEffectEvent(() => {
    clear();
    // Without its search text, a list begins anew by itself.
    if (!search) restart();
  });
  useEffect(() => {
    // The first requests are under way when the screen first comes to the front.
    let hasLeft = false;
    // Both listeners reset: the blur clears the old results on the way out, and the focus reads
    // anew what may have changed meanwhile.
    const stops = [
      navigation.addListener('blur', () => {
        hasLeft = true;
        reset();
      }),
      navigation.addListener('focus', () => hasLeft && reset()),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation]);

  const isFetching = sections.some(({ list }) => list.isFetching);
  useGlobalLoader(isFetching);

  // Turns one section into rows. Keys begin with the title because the rows of all sections share
  // one list.
  const rowsOf = ({ title, list }: Section): Row[] => {
    const leases = list.data ?? [];
    const isOpen = Boolean(opened[title]);
    const toggle = () => setOpened({ ...opened, [title]: !isOpen });
    const bar = {
      key: title,
      view: <AccordionBar title={t(title)} isOpen={isOpen} onPress={toggle} style={styles.bar} />,
    };
    // Only the last card carries loadMore, so the next page is asked for when that card comes into
    // view. A folded section has no cards in the list and so loads no further pages.
    const cards = leases.map(lease => ({
      key: `${title} ${lease.id}`,
      view: <LeaseDetailsCard lease={lease} />,
      onSeen: lease === leases.at(-1) ? list.loadMore : undefined,
    }));
    const failure = {
      key: `${title} failure`,
      view: <LoadFailedLine onRetry={retryOf(list)} />,
    };
    // The bar needs leases, but a failure shows even when the section is folded. With 12 leases
    // and a failed next page, an open section gives 1 + 12 + 1 = 14 rows and a folded one 2. A
    // section with no leases and no failure gives none.
    return [
      ...(leases.length > 0 ? [bar] : []),
      ...(isOpen ? cards : []),
      ...(list.isError ? [failure] : []),
    ];
  };

  // One lease in any section is enough for the list, where failures appear section by section.
  // With none at all, the screen stays blank while fetching, then offers a retry of all three if
  // one has failed, and otherwise says that there is nothing.
  const hasLeases = sections.some(({ list }) => list.data?.length);
  const hasFailed = sections.some(({ list }) => list.isError);

  return (
    <SafeView>
      <Header name={t('ExpiringLeases.title')} navigation={navigation} />
      <KivoSearchInputWithFilter hasFilter={false} inputOptions={{ value: text, onChangeText: setText }} />
      {hasLeases ? (
        <RenderList
          data={sections.flatMap(rowsOf)}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => item.view}
          onViewableItemsChanged={({ viewableItems }) => {
            for (const { item } of viewableItems) item?.onSeen?.();
          }}
          initialNumToRender={3}
        />
      ) : (
        !isFetching &&
        (hasFailed ? (
          <LoadFailed onRetry={restart} />
        ) : (
          <NoRows list={{}} empty={<NoData />} isNarrowed={search !== ''} />
        ))
      )}
    </SafeView>
  );
}

const styles = StyleSheet.create({ bar: { minHeight: rS(48) } });
