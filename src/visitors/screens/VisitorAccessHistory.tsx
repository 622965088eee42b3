/*
 * Shows the visitor history with a text search and no status filter. The input is bound to text
 * while the query takes search, both from one hook, and the list is fetched again when the screen
 * gains focus.
 */
import { useTranslation } from 'react-i18next';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { VisitorRequests } from '../components/VisitorRequests';
import { useVisitorsHistoryData } from '../data/visitorRequests';

export default function VisitorAccessHistory({ navigation }: ScreenProps<'VisitorAccessHistory'>) {
  const { t } = useTranslation();
  const { text, setText, search } = useSearchText();
  // The same search value feeds the query and isNarrowed below, so the list component can tell an
  // empty history from a search without matches.
  const list = useVisitorsHistoryData({ search });
  useRefetchOnFocus(list.refetch);

  return (
    <SafeView>
      <Header name={t('visitorHistory')} navigation={navigation} />
      <KivoSearchInputWithFilter inputOptions={{ value: text, onChangeText: setText }} hasFilter={false} />
      <VisitorRequests list={list} isNarrowed={search !== ''} history />
    </SafeView>
  );
}
