import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { CustomSearchBar } from '@/components/inputs/CustomSearchBar';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { OwnerContactsCard } from '@/components/people/OwnerContactsCard';
import type { ScreenProps } from '@/core/navigation';
import { roleName } from '@/data/contacts';
import { useAllPayersData } from '../data/payers';

/** Chooses one of the tenants and owners who have a unit. */
export default function SelectPayer({ route: { params }, navigation }: ScreenProps<'SelectPayer'>) {
  const { t } = useTranslation();
  const [chosen, setChosen] = useState(params?.selected);
  const [text, setText] = useState('');
  const [search, setSearch] = useState('');
  const payers = useAllPayersData(search);

  const submit = () => setSearch(text.trim());
  const handleSelect = () => {
    if (!chosen || !navigation.isFocused()) return;
    params?.onSelect?.({ selected: chosen });
    navigation.goBack();
  };

  return (
    <SafeView>
      <Header name={t('recordTransaction.selectPayer')} navigation={navigation} />
      <CustomSearchBar
        value={text}
        handleOnChangeText={setText}
        onSubmitEditing={submit}
        onSearchPress={submit}
      />
      <EndlessList
        list={payers}
        isNarrowed={search !== ''}
        empty={<NoData />}
        extraData={chosen}
        onEndReachedThreshold={0.2}
        renderItem={({ item }) => (
          <OwnerContactsCard
            title={item.name}
            name={item.name}
            subtitle={{ name: roleName(item.role, '') }}
            isVisitor
            isRadio
            data={chosen?.id}
            id={item.id}
            onPressCheck={() => setChosen(item)}
          />
        )}
      />
      <MainBottomButton title="Add" onPress={handleSelect}>
        <MainButton
          variation="textNoFill"
          title="Cancel"
          onPress={navigation.goBack}
          styleButton={styles.button}
        />
      </MainBottomButton>
    </SafeView>
  );
}

const styles = StyleSheet.create({ button: { flex: 1 } });
