import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Plus } from '@/components/buttons/Plus';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import type { ScreenProps } from '@/core/navigation';
import { rV } from '@/core/theme/scale';
import { PropertiesTypes } from '@/data/catalogs';
import { PropertiesBrowser, useSearchOf } from '../components/PropertiesBrowser';
import type { PropertiesKind } from '../data/propertiesList';

const { COMMUNITIES, BUILDINGS, UNITS } = PropertiesTypes;

const kindsIn: Record<string, readonly [PropertiesKind, ...PropertiesKind[]]> = {
  [COMMUNITIES]: [BUILDINGS, UNITS],
  [BUILDINGS]: [UNITS],
};

/** The buildings and units of a community, or the units of a building. */
export default function PropertiesBuildingsUnitsList({
  route: { params },
  navigation,
}: ScreenProps<'PropertiesBuildingsUnitsList'>) {
  const { t } = useTranslation();
  const { community, building, title } = params;
  const kinds = kindsIn[params.type] ?? [UNITS];
  const [kind, setKind] = useState(kinds[0]);
  const searching = useSearchOf(kind);

  const add = () => {
    searching.clear();
    if (kind === BUILDINGS) navigation.navigate('PropertiesAddBuilding', { community });
    else navigation.navigate('PropertiesAddUnit', { community, building });
  };

  return (
    <SafeView>
      <Header name={title || t('propertiesTab')} navigation={navigation} />
      <PropertiesBrowser
        name="PropertiesBuildingsUnitsList"
        kinds={kinds}
        kind={kind}
        setKind={setKind}
        searching={searching}
        communityID={community?.id}
        buildingID={building?.id}
      />
      <Plus onPress={add} style={styles.plus} />
    </SafeView>
  );
}

const styles = StyleSheet.create({ plus: { bottom: rV(25) } });
