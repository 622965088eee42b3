/*
 * Shows the visitor requests of whichever unit the user picks, with a way to add another. The
 * picked id lives in the screen's state, and the part that queries requests is mounted only once
 * that id is set, so opening the screen loads units but no requests.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AddMoreButton } from '@/components/buttons/AddMoreButton';
import { SafeView } from '@/components/frame/SafeView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import { AppDropDown } from '@/components/pickers/AppDropDown';
import { KivoColors } from '@/core/theme/palette';
import { gutter } from '@/core/theme/scale';
import { VisitorRequests } from '../components/VisitorRequests';
import { useGetMyUnits } from '../data/myUnits';
import { useVisitorsListData } from '../data/visitorRequests';

/** The latest visitor requests of one of the user's units. */
export default function VisitorAccess() {
  const { t } = useTranslation();
  const units = useGetMyUnits();
  // Undefined means nothing is picked yet. The render below compares with undefined instead of
  // testing truthiness, so an id of 0 would still count as a choice.
  const [unitID, setUnitID] = useState<number>();
  return (
    <SafeView>
      <MainHeader title={t('common.Visitor Access')} />
      <View style={styles.unit}>
        <AppDropDown
          state={[unitID, setUnitID]}
          data={units}
          placeholder={t('requests.selectUnit')}
          placeholderTextColor={KivoColors.kivo_grey_600}
          hasCustomItem
          noMargin
          width="100%"
        />
      </View>
      {unitID !== undefined && <RequestsOf unitID={unitID} />}
    </SafeView>
  );
}

/**
 * Split from the screen because a hook can't be called conditionally: mounting this component is
 * what starts the request query, so unitID is a real number from the first call.
 */
function RequestsOf({ unitID }: { unitID: number }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const list = useVisitorsListData({ unitID });
  const add = () => navigation.navigate('VisitorAddNewAccess', { unitID });
  // loadMore is overridden after the spread, so VisitorRequests gets none here whatever the hook
  // returned. The button waits for isLoading alone, so it also appears after a failed load.
  return (
    <>
      <VisitorRequests list={{ ...list, loadMore: undefined }} onAdd={add} />
      {!list.isLoading && (
        <AddMoreButton title={t('addMoreVisitors')} onPress={add} styleButton={styles.add} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  unit: { paddingHorizontal: gutter, paddingTop: 12 },
  add: { marginHorizontal: gutter, marginVertical: 12 },
});
