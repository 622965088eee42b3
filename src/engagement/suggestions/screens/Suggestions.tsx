/*
 * Lists suggestions with a search field, opens one on a press and offers a plus to those who may
 * create. What is typed and what is searched are two states: the query follows only the second, so
 * typing alone does not start a request.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Plus } from '@/components/buttons/Plus';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { CustomSearchBar } from '@/components/inputs/CustomSearchBar';
import { EndlessList } from '@/components/lists/EndlessList';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { Can } from '@/core/permissions';
import { gutter } from '@/core/theme/scale';
import { SuggestionCard } from '../components/SuggestionCard';
import { useSuggestionsListData } from '../data/suggestions';

export default function Suggestions({ navigation }: ScreenProps<'Suggestions'>) {
  const { t } = useTranslation();
  const [text, setText] = useState('');
  const [search, setSearch] = useState('');
  const list = useSuggestionsListData(search);

  // With "gym" typed and "" searched, the new search term changes the query. With both equal the
  // list restarts instead, unless it is already loading something other than a further page.
  const runSearch = () => {
    if (text !== search) setSearch(text);
    else if (!list.isFetching || list.isFetchingNextPage) list.restart();
  };
  // Coming back to the screen runs the same step, which brings in a suggestion that was just
  // added.
  useRefetchOnFocus(runSearch);

  const type = (typed: string) => {
    setText(typed);
    // Emptying the field ends the search at once, without a submit.
    if (!typed) setSearch('');
  };
  const add = () => {
    // A search could hide what is added.
    type('');
    navigation.navigate('AddSuggestion');
  };

  return (
    <SafeView>
      <Header name={t('suggestions.header')} navigation={navigation} />
      <CustomSearchBar
        value={text}
        handleOnChangeText={type}
        onSubmitEditing={runSearch}
        onSearchPress={runSearch}
        style={{ marginHorizontal: gutter }}
      />
      <EndlessList
        list={list}
        isNarrowed={search !== ''}
        onEndReachedThreshold={0.2}
        empty={{ type: 'contact', title: t('suggestions.emptySuggestions'), subTitle: '' }}
        renderItem={({ item }) => (
          <SuggestionCard
            item={item}
            onPress={() => navigation.navigate('SuggestionDetails', { suggestion: item })}
          />
        )}
      />
      <Can I="CREATE" a="suggestions">
        <Plus onPress={add} />
      </Can>
    </SafeView>
  );
}
