import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MyDues } from '@/accounting/components/MyDues';
import { MainButton } from '@/components/buttons/MainButton';
import { NavButtonWithArrow } from '@/components/buttons/NavButtonWithArrow';
import { ShadowView } from '@/components/frame/ShadowView';
import { KivoSlider } from '@/components/lists/KivoSlider';
import { NoData } from '@/components/lists/NoData';
import { SectionText } from '@/components/text/SectionText';
import type { ScreenProps } from '@/core/navigation';
import { AbilitySubjects, useAbility } from '@/core/permissions';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { icon } from '@/icons/Drawing';
import { ActiveRequests } from '@/requests/components/ActiveRequests';
import { ContactProfile } from '../components/ContactProfile';
import { type Fact, Facts, PersonalInformation, SectionTitle } from '../components/profileSections';
import { type OwnedUnit, useOwnerTenantDetails } from '../data/people';

const FamilyIcon = icon({ size: [28, 28], ink: KivoColors.kivo_primary_main, draw: 'three-people' });

export default function ViewOwner({ route, navigation }: ScreenProps<'ViewOwner'>) {
  const { t } = useTranslation();
  const owner = useOwnerTenantDetails(route.params.item.id, 'owners');

  return (
    <ContactProfile
      title={t('UserDetailsForm.Owner Details')}
      type="owners"
      query={owner}
      mayManage={useAbility().can('UPDATE', AbilitySubjects.OWNER_SUBJECT)}
      onEdit={user => navigation.navigate('CreateOwner', { user })}
    >
      {user => (
        <>
          <PersonalInformation type="Owners" user={user} />
          <View>
            <View style={styles.family}>
              <NavButtonWithArrow
                icon={<FamilyIcon />}
                title={t('newProfile.myFamily.familyMembers')}
                subtitle={t('newProfile.myFamily.familyMembersOwnerSubtitle')}
                onPress={() => navigation.navigate('OwnerFamilyMembers', { id: user.id })}
              />
            </View>
            <OwnerUnits units={user.units?.slice(0, 5)} />
          </View>
          <MyDues contactTransactions={user.transaction ?? []} userID={user.id} />
          <ActiveRequests requests={user.active_requests} userID={user.id} />
        </>
      )}
    </ContactProfile>
  );
}

function OwnerUnits({ units }: { units?: OwnedUnit[] }) {
  const { t } = useTranslation();
  return (
    <View>
      <SectionTitle title={t('ViewTenant.unitsDetails')} />
      {units?.length ? (
        <KivoSlider
          data={units}
          isPaginatedCarousel
          hasPaddingHorizontal
          listContentContainerStyle={styles.page}
          listItemComponent={({ item }) => <OwnersUnitCardItem unit={item} />}
        />
      ) : (
        <NoData style={styles.none} />
      )}
    </View>
  );
}

function OwnersUnitCardItem({ unit }: { unit: OwnedUnit }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const facts: Fact[] = [
    [t('newPropertyForm.communityName'), unit.community_name],
    [t('requestDetails.buildingNumber'), unit.building_name],
  ];
  if (unit.type?.name) facts.push([t('unitDetails.unitType'), unit.type.name]);
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.unit}>
      <SectionText title={t('propertyDetails.unitNumber')} subtitle={unit.name || t('na')} />
      <Facts facts={facts} absent="" />
      <MainButton
        variation="textFill"
        title={t('viewDetails')}
        onPress={() => navigation.navigate('PropertiesUnitDetails', { unitID: unit.id })}
      />
    </ShadowView>
  );
}

const styles = StyleSheet.create({
  family: { marginHorizontal: gutter },
  // Room for the card's shadow.
  page: { paddingTop: rV(8), paddingBottom: rV(18) },
  unit: { alignSelf: 'stretch', gap: rV(14) },
  none: { height: rV(160), marginTop: 0 },
});
