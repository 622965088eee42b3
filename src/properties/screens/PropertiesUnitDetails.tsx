import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { TopTabSelector } from '@/components/buttons/SegmentedControls';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loaded } from '@/components/lists/Loaded';
import { BannerSlider } from '@/components/media/BannerSlider';
import { AppText } from '@/components/text/AppText';
import { StatusBadge } from '@/components/text/StatusBadge';
import type { ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, isUserAnOwnerOrTenant, useAbility } from '@/core/permissions';
import { isLatest } from '@/core/query';
import { useAppDispatch, useRole } from '@/core/store/store';
import { gutter, rS, rV, WP } from '@/core/theme/scale';
import { AdditionalInfoTabContent, RemoveOwner } from '../components/UnitAdditionalInformation';
import { GeneralInformationTabContent } from '../components/UnitGeneralInformation';
import { renderUnitStatusColors } from '../data/statuses';
import {
  isListed,
  saveCurrentUnitData,
  type UnitDetailsModel,
  useGetUnitDetailsByID,
} from '../data/unitDetails';

const tabs = ['GENERAL', 'ADDITIONAL'] as const;

/** One unit, for everybody who may see it. */
export default function PropertiesUnitDetails({ route, navigation }: ScreenProps<'PropertiesUnitDetails'>) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isResident = isUserAnOwnerOrTenant(useRole());
  const [tab, setTab] = useState<(typeof tabs)[number]>('GENERAL');

  const details = useGetUnitDetailsByID(route.params.unitID);
  const { data: unit } = details;
  // The owner whom a question is about. Once somebody else has removed them, it would be about the next one.
  const [leaving, setLeaving] = useState<UnitDetailsModel['owner']>();
  if (leaving && (!unit?.owner || unit.owner.id !== leaving.id)) setLeaving(undefined);
  const canUpdate = useAbility().can(AbilityActions.UPDATE, AbilitySubjects.PROPERTY);
  const canEdit = canUpdate && unit !== undefined && !isListed(unit);

  useEffect(() => {
    if (unit) dispatch(saveCurrentUnitData(unit));
  }, [unit, dispatch]);

  return (
    <SafeView>
      <Header
        name={t('unitDetails.unitDetails')}
        navigation={navigation}
        stored={details}
        onEdit={canEdit && (() => navigation.navigate('PropertiesAddUnit', { editData: unit }))}
      />
      <Loaded query={details}>
        {shown => (
          <ScrollableView customBottomPadding={40}>
            <BannerSlider bannerData={shown.images ?? []} />
            <View style={styles.top}>
              <AppText role="heading" variation="h5" style={styles.name}>
                {shown.name}
              </AppText>
              {!isResident && (
                <StatusBadge status={shown.status} renderStatusColors={renderUnitStatusColors} />
              )}
            </View>
            <TopTabSelector
              buttons={tabs}
              customTitles={[t('common.generalInfo'), t('common.additionalInfo')]}
              width={WP(92)}
              state={[tab, setTab]}
              styleMainContainer={styles.tabs}
            />
            <View style={styles.content}>
              {tab === 'GENERAL' ? (
                <GeneralInformationTabContent unit={shown} isLatest={isLatest(details)} />
              ) : (
                <AdditionalInfoTabContent unit={shown} onRemoveOwner={() => setLeaving(shown.owner)} />
              )}
            </View>
          </ScrollableView>
        )}
      </Loaded>
      <RemoveOwner
        unitId={route.params.unitID}
        visible={Boolean(leaving)}
        onClose={() => setLeaving(undefined)}
      />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(12),
    paddingHorizontal: gutter,
    marginTop: rV(16),
  },
  name: { flex: 1 },
  tabs: { marginBottom: rV(20) },
  content: { paddingHorizontal: gutter },
});
