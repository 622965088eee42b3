/*
 * Lists visitor requests narrowed by a text search and status filters, with a history section
 * above and an add button. Search and status feed a single query, which runs again on focus, and
 * leaving the screen clears the search text but keeps the chosen statuses.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Plus } from '@/components/buttons/Plus';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store/store';
import { FilterListKind } from '@/data/catalogs';
import { HistorySection } from '../components/HistorySection';
import { VisitorRequests } from '../components/VisitorRequests';
import { useVisitorsListData } from '../data/visitorRequests';

/** The visitors tab: a resident's requests. */
export default function VisitorsList({ navigation }: ScreenProps<'VisitorsList'>) {
  const { t } = useTranslation();
  const isEnabled = useAppSelector(state => Boolean(state.user.data?.visitor_access_enabled));
  const { text, setText, search, clear } = useSearchText();
  const [status, setStatus] = useState<number[]>([]);
  const list = useVisitorsListData({ search, status });
  const isNarrowed = search !== '' || status.length > 0;
  useRefetchOnFocus(list.refetch);

  // The effect event lets the blur listener call the latest clear without making it a dependency,
  // so the listener isn't replaced on each render. addListener returns its own unsubscribe
  // function, which the effect hands back as cleanup.
  const onLeave = useEffectEvent(clear);
  useEffect(() => navigation.addListener('blur', () => onLeave()), [navigation]);

  const add = () => navigation.navigate('VisitorAddNewAccess');

  // The floating button hides only when an unfiltered list is known to be empty. While data is
  // undefined, its length isn't 0 and the button stays; a search with no matches keeps it too.
  return (
    <SafeView>
      <Header name={t('visitors')} navigation={navigation} tabs hasWhatsupIcon />
      <KivoSearchInputWithFilter
        tabTitle={FilterListKind.VISITOR_TAB}
        inputOptions={{ value: text, onChangeText: setText }}
        filterStatusArray={[status, setStatus]}
      />
      <HistorySection total={list.total} />
      <VisitorRequests list={list} isNarrowed={isNarrowed} onAdd={add} isVisitorEnabled={isEnabled} />
      {isEnabled && (isNarrowed || list.data?.length !== 0) && <Plus onPress={add} />}
    </SafeView>
  );
}
