import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AgeRequiredContent } from '@/components/alerts/AgeRequiredContent';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { Plus } from '@/components/buttons/Plus';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import type { ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, Can } from '@/core/permissions';
import { PropertiesTypes } from '@/data/catalogs';
import { PropertiesBrowser, useSearchOf } from '../components/PropertiesBrowser';
import { type PropertiesKind, usePropertiesList } from '../data/propertiesList';

const { COMMUNITIES, BUILDINGS, UNITS } = PropertiesTypes;
const kinds = [COMMUNITIES, BUILDINGS, UNITS] as const;

const kindTable = {
  [COMMUNITIES]: {
    subject: AbilitySubjects.COMMUNITIES,
    form: 'PropertiesAddCommunity',
    empty: 'Communities',
  },
  [BUILDINGS]: { subject: AbilitySubjects.BUILDINGS, form: 'PropertiesAddBuilding', empty: 'Buildings' },
  [UNITS]: { subject: AbilitySubjects.PROPERTY, form: 'PropertiesAddUnit', empty: 'Units' },
} as const;

/** Everything that the company manages: communities, buildings and units. */
export default function PropertiesList({ route: { params }, navigation }: ScreenProps<'PropertiesList'>) {
  const { t } = useTranslation();
  const [kind, setKind] = useState<PropertiesKind>(COMMUNITIES);
  const searching = useSearchOf(kind);
  const [isAsking, setIsAsking] = useState(false);

  // A form comes back to the tab that shows what it has added.
  useEffect(() => {
    if (params?.activeTab) setKind(params.activeTab);
  }, [params]);

  const communities = usePropertiesList({ type: COMMUNITIES });
  const hasNoCommunity = communities.totalItems === 0 && communities.data?.length === 0;

  const { subject, form, empty } = kindTable[kind];
  const emptyKind = hasNoCommunity ? 'Communities' : empty;
  const add = () => {
    searching.clear();
    if (hasNoCommunity && kind !== COMMUNITIES) setIsAsking(true);
    else navigation.navigate(form);
  };
  const addCommunity = () => {
    navigation.navigate('PropertiesAddCommunity');
    setIsAsking(false);
  };

  return (
    <SafeView>
      <Header name={t('propertiesTab')} navigation={navigation} tabs />
      <PropertiesBrowser
        name="PropertiesList"
        kinds={kinds}
        kind={kind}
        setKind={setKind}
        searching={searching}
        emptyTexts={{ title: t(`empty${emptyKind}Title`), subTitle: t(`empty${emptyKind}Subtitle`) }}
      />
      <Can I={AbilityActions.CREATE} a={subject}>
        <Plus onPress={add} />
      </Can>
      <CustomAlert visible={isAsking}>
        <AgeRequiredContent
          title={t('communityForm.addCommunity')}
          subtitle={t('addCommunitySubtitle')}
          buttonTitle={t('communityForm.addCommunity')}
          onGoPress={addCommunity}
          secondButtonTitle={t('common.back')}
          onCancelPress={() => setIsAsking(false)}
        />
      </CustomAlert>
    </SafeView>
  );
}
