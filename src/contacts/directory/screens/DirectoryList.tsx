import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { Plus } from '@/components/buttons/Plus';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { CustomSearchBar } from '@/components/inputs/CustomSearchBar';
import { EndlessList } from '@/components/lists/EndlessList';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { useAbility } from '@/core/permissions';
import { gutter, rS } from '@/core/theme/scale';
import { DirectoryItem } from '../components/DirectoryItem';
import { useDirectoryListData } from '../data/directory';

/** The outside companies that the company recommends, to look up and call. */
export default function DirectoryList({ navigation }: ScreenProps<'DirectoryList'>) {
  const { t } = useTranslation();
  const [search, setSearch] = useState('');
  const list = useDirectoryListData(search);
  useRefetchOnFocus(list.refetch);

  const mayAdd = useAbility().can('CREATE', 'directories');
  const add = () => {
    // A search could hide the entry that is added.
    setSearch('');
    navigation.navigate('AddNewContact');
  };
  const saysEmpty = !search && list.data?.length === 0 && !list.isError;

  return (
    <SafeView>
      <Header name={t('dashboard.ownerFlow.directory')} navigation={navigation} />
      <CustomSearchBar value={search} handleOnChangeText={setSearch} style={styles.search} />
      <EndlessList
        list={{ ...list, hash: search }}
        isNarrowed={search !== ''}
        onRefresh={null}
        initialNumToRender={10}
        renderItem={({ item }) => <DirectoryItem item={item} />}
        empty={{
          type: 'contact',
          title: t('dashboard.ownerFlow.noContacts'),
          subTitle: '',
          children: mayAdd && (
            <MainButton
              variation="textSolid"
              title={t('dashboard.ownerFlow.addNewContact')}
              onPress={add}
              styleButton={styles.add}
            />
          ),
        }}
      />
      {mayAdd && !saysEmpty && <Plus onPress={add} />}
    </SafeView>
  );
}

const styles = StyleSheet.create({ search: { marginHorizontal: gutter }, add: { width: rS(220) } });
