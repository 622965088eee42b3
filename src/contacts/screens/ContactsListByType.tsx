import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { Plus } from '@/components/buttons/Plus';
import { TopTabSelector } from '@/components/buttons/SegmentedControls';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { ContactCardItem } from '@/components/people/ContactCardItem';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { useAbility } from '@/core/permissions';
import { gutter, IS_RTL, rF, rV, WP } from '@/core/theme/scale';
import { leaveBreadcrumb } from '@/device/crashReports';
import { IMAGES } from '@/icons/images';
import { TotalSection } from '../components/TotalSection';
import { type ContactKind, contactKinds } from '../data/kinds';
import { contactLists } from '../data/lists';

type Props = ScreenProps<'ContactsList'>;

/** The owners, the managers or the professionals. */
export default function ContactsListByType(props: Props) {
  // Each kind is read by an accessor of its own.
  return <Contacts key={props.route.params.type} {...props} />;
}

function Contacts({ route, navigation }: Props) {
  const { t } = useTranslation();
  const { type } = route.params;
  const { label, subject, profile, form } = contactKinds[type];
  useEffect(() => leaveBreadcrumb(`Listing contacts type: ${type}`), [type]);

  const [tab, setTab] = useState<'1' | '2'>('1');
  const { text, setText, search, clear } = useSearchText();
  // No text is sent before the first search, and an empty one after it.
  const [hasSearched, setHasSearched] = useState(false);
  if (search && !hasSearched) setHasSearched(true);
  const useList = contactLists[type];
  const list = useList({ search: search || (hasSearched ? '' : undefined), active: tab === '1' ? 1 : 0 });
  const isEmpty = !search && list.data?.length === 0;

  const mayAdd = useAbility().can('CREATE', subject) && tab === '1';
  const add = () => {
    clear();
    navigation.navigate(form, { type });
  };

  return (
    <SafeView>
      <Header name={t(label)} navigation={navigation} />
      <KivoSearchInputWithFilter hasFilter={false} inputOptions={{ value: text, onChangeText: setText }} />
      <TopTabSelector
        buttons={['1', '2'] as const}
        customTitles={[t('contacts.activeAcctounts'), t('contacts.deactiveAcctounts')]}
        width={WP(92)}
        state={[tab, setTab]}
        styleTextTitle={styles.tab}
      />
      {!isEmpty && (list.data || !list.isError) && (
        <TotalSection
          title={`${t('dashboard.contracts.total')} ${t(label, { context: 'object' })}: ${list.total ?? t('na')}`}
        />
      )}
      <EndlessList
        list={list}
        isNarrowed={search !== ''}
        empty={<NoContacts type={type} onAdd={mayAdd ? add : undefined} />}
        onRefresh={null}
        initialNumToRender={10}
        customContentContainerStyle={styles.rows}
        renderItem={({ item }) => (
          <ContactCardItem item={item} onPress={() => navigation.navigate(profile, { type, item })} />
        )}
      />
      {mayAdd && !isEmpty && <Plus onPress={add} />}
    </SafeView>
  );
}

function NoContacts({ type, onAdd }: { type: ContactKind; onAdd?: () => void }) {
  const { t } = useTranslation();
  const { label, addTitle } = contactKinds[type];
  const kind = t(label, { context: 'object' });
  return (
    <View style={styles.none}>
      <Image source={IMAGES.emptyContactsList} style={styles.picture} />
      <AppText variation="h5" style={styles.title}>
        {IS_RTL ? `${t('contacts.notFound')} ${kind}` : `${kind} ${t('contacts.notFound')}`}
      </AppText>
      {onAdd && (
        <>
          <AppText variation="bodyText" style={styles.text}>
            {`${t('contacts.youCan')}${kind.toLowerCase()} ${t('contacts.byClicking')}`}
          </AppText>
          <MainButton variation="textSolid" title={t(addTitle)} onPress={onAdd} styleButton={styles.button} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { fontSize: rF(13) },
  rows: { gap: 0, paddingTop: 0 },
  none: { alignItems: 'center', gap: rV(12), paddingTop: rV(50), paddingHorizontal: gutter },
  picture: { width: 80, height: 80 },
  title: { fontSize: rF(22), lineHeight: rF(32), textAlign: 'center' },
  text: { textAlign: 'center' },
  button: { width: WP(80), marginTop: rV(8) },
});
