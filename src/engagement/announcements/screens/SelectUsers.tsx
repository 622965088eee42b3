/*
 * Lets the user tick people in a searchable, endless list and hands the ticked ones back to the
 * screen that opened it. The selection starts from the route's `users`, lives in local state while
 * rows are toggled, and reaches the opener only through `onSelect` on saving; cancelling goes back
 * without calling it. The search narrows the list query but leaves the selection alone.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { CustomNewFooter } from '@/components/buttons/CustomNewFooter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { isSameChoice } from '@/components/inputs/ChoiceMark';
import { CustomSearchBar } from '@/components/inputs/CustomSearchBar';
import { EndlessList } from '@/components/lists/EndlessList';
import { TotalLine } from '@/components/lists/TotalLine';
import { Avatar } from '@/components/people/Avatar';
import { PersonRow } from '@/components/people/PersonRow';
import type { ScreenProps } from '@/core/navigation';
import { gutter } from '@/core/theme/scale';
import { useRecipientsData } from '../data/audience';

/** Picks those of a role who get an announcement. */
export default function SelectUsers({ route, navigation }: ScreenProps<'SelectUsers'>) {
  const { t } = useTranslation();
  const { title, url, onSelect } = route.params;
  const { text, setText, search } = useSearchText(1000);
  const list = useRecipientsData(url, search);
  // Taken over once, when the screen mounts. People picked earlier stay in it even while the
  // current search doesn't show them.
  const [users, setUsers] = useState(route.params.users);

  const isPicked = (id: number) => users.some(user => isSameChoice(user.id, id));
  // A newly ticked person is stored as a bare `{ id }`. With 4 and 9 picked, pressing 9 leaves 4,
  // and pressing 12 then gives 4 and 12.
  const handleUsers = (id: number) =>
    setUsers(isPicked(id) ? users.filter(user => !isSameChoice(user.id, id)) : [...users, { id }]);
  const save = () => {
    // A second press while the screen is already leaving would otherwise call `onSelect` again and
    // go back one screen too far.
    if (!navigation.isFocused()) return;
    onSelect({ users });
    navigation.goBack();
  };

  return (
    <SafeView>
      <Header name={`${t('newAnnouncement.select')} ${title}`} navigation={navigation} />
      <CustomSearchBar value={text} handleOnChangeText={setText} style={styles.search} />
      <TotalLine text={`${t('newAnnouncement.formRequest.total')} ${title} : ${list.total ?? t('na')}`} />
      <EndlessList
        list={list}
        isNarrowed={search !== ''}
        renderItem={({ item: { id, name, phone_number } }) => (
          <PersonRow
            picture={<Avatar text={name ?? ''} />}
            title={name}
            subtitle={phone_number}
            choice={{ role: 'checkbox', checked: isPicked(id) }}
            onPress={() => handleUsers(id)}
          />
        )}
      />
      <CustomNewFooter onSavePress={save} onCancelPress={() => navigation.goBack()} />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: gutter },
});
