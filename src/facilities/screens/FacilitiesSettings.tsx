/*
 * Places the switch of the facilities module above the communities that the query returns for
 * hasFacilityOnly. Pressing a community opens its facilities, with fromSettings set so that the
 * next screen leaves out its search box and floating button.
 */
import { useTranslation } from 'react-i18next';
import { ModuleControl } from '@/components/buttons/ModuleControl';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { TotalLine } from '@/components/lists/TotalLine';
import { Modules } from '@/core/modules';
import type { ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, useAbility } from '@/core/permissions';
import { CommunityItem } from '../components/CommunityItem';
import { noFacilities } from '../components/FacilityListItem';
import { useCommunitesList } from '../data/facilities';

/** The switch of the module, and the communities that have facilities. */
export default function FacilitiesSettings({ navigation }: ScreenProps<'FacilitiesSettings'>) {
  const { t } = useTranslation();
  // Without this right the communities stay listed, but their rows are disabled and do not lead on
  // to the facilities.
  const canView = useAbility().can(AbilityActions.VIEW, AbilitySubjects.FACILITY_SUBJECT);
  const list = useCommunitesList({ hasFacilityOnly: true });

  // The total is left out when isLoadingError is set, so no count stands above a failed list.
  // Otherwise it reads 'na' until it is known, and a total of 0 is shown as (0), because only null
  // and undefined are replaced. The name is sent along with the id because the next screen takes
  // its header from the route.
  return (
    <SafeView>
      <Header name={t('newProfile.facilities.header')} navigation={navigation} />
      <ModuleControl
        module={Modules.FACILITIES}
        text={{ title: t('enableFacility_title'), subtitle: t('enableFacility_subTitle') }}
      />
      {!list.isLoadingError && (
        <TotalLine variation="mediumText" text={`${t('totalCommunity')} (${list.total ?? t('na')})`} />
      )}
      <EndlessList
        list={list}
        empty={noFacilities(t)}
        initialNumToRender={10}
        renderItem={({ item }) => (
          <CommunityItem
            item={item}
            disabled={!canView}
            onPress={() =>
              navigation.navigate('FacilitiesList', {
                complexID: item.id,
                fromSettings: true,
                name: item.name,
              })
            }
          />
        )}
      />
    </SafeView>
  );
}
