import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { TopTabSelector } from '@/components/buttons/SegmentedControls';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import type { ScreenProps } from '@/core/navigation';
import { WP } from '@/core/theme/scale';
import { PropertyItem } from '@/properties/components/PropertyItem';
import { type PropertyType, useAssignedPropertiesList } from '../data/assignment';

const emptyTexts = { community: 'noAssignCommunity', building: 'noAssignBuilding' } as const;

/** The communities and buildings that a manager or a professional is assigned to. */
export default function AssignedProperties({ route, navigation }: ScreenProps<'AssignedProperties'>) {
  const { t } = useTranslation();
  const [type, setType] = useState<PropertyType>('community');
  const { text, setText, search, clear } = useSearchText();
  const list = useAssignedPropertiesList({ professionalID: route.params.id, type, search });
  const switchTo = (next: PropertyType) => {
    clear();
    setType(next);
  };

  return (
    <SafeView>
      <Header name={t('assignProperties')} navigation={navigation} />
      <KivoSearchInputWithFilter hasFilter={false} inputOptions={{ value: text, onChangeText: setText }} />
      <TopTabSelector
        buttons={['community', 'building'] as const}
        customTitles={[t('propertyDetails1.communities'), t('propertyDetails1.buildings')]}
        width={WP(92)}
        state={[type, switchTo]}
      />
      <EndlessList
        list={list}
        isNarrowed={search !== ''}
        empty={{ type, title: t(emptyTexts[type]), subTitle: t(`${emptyTexts[type]}Msg`) }}
        customBottomPadding={50}
        renderItem={({ item }) => (
          <PropertyItem item={item} variant={type === 'building' ? 1 : undefined} fromProfessionalFlow />
        )}
      />
    </SafeView>
  );
}
