import { useNavigation } from '@react-navigation/native';
import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { NavButtonWithArrow } from '@/components/buttons/NavButtonWithArrow';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loaded } from '@/components/lists/Loaded';
import { LocationMap } from '@/components/map/LocationMap';
import { BannerSlider } from '@/components/media/BannerSlider';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, Can, useAbility } from '@/core/permissions';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { DocumentsIcon, EventCalenderIcon } from '@/icons/general';
import {
  CommunityIconInUnitDetails,
  CurrencyIcon,
  FacilityIcon,
  FlagIcon,
  HouseIcon,
  LocationIcon,
  OneBuildingIcon,
} from '@/icons/property';
import { FeaturesAndAmenitiesView } from '../components/Amenities';
import { DescriptionWithShowMore } from '../components/DescriptionWithShowMore';
import { type Fact, Facts, Section } from '../components/Section';
import { type CommunityOrBuildingRecord, useCommunityOrBuildingsDetails } from '../data/communityOrBuilding';

const { UPDATE, VIEW } = AbilityActions;
const { COMMUNITIES, BUILDINGS, FACILITY_SUBJECT } = AbilitySubjects;

/** What differs between the two kinds. */
const kindTable = {
  communities: { title: 'communityDetails', subject: COMMUNITIES, form: 'PropertiesAddCommunity' },
  buildings: { title: 'buildingDetails', subject: BUILDINGS, form: 'PropertiesAddBuilding' },
} as const;

const look = { width: 18, height: 18, fill: KivoColors.kivo_grey_600 };

const communityFacts = (t: TFunction, community: CommunityOrBuildingRecord): Fact[] => [
  {
    label: `${t('properties.numberOf')}${t('properties.buildings')}`,
    value: community.buildings_count ?? 0,
    icon: <OneBuildingIcon {...look} />,
  },
  {
    label: `${t('properties.numberOf')}${t('properties.units')}`,
    value: community.units_count ?? 0,
    icon: <HouseIcon {...look} />,
  },
  {
    label: t('editForm.propertyCurrency'),
    value: community.currency?.name ?? t('na'),
    icon: <CurrencyIcon {...look} />,
  },
  { label: t('editForm.country'), value: community.country?.name ?? t('na'), icon: <FlagIcon {...look} /> },
  ...placeFacts(t, community),
];

const buildingFacts = (t: TFunction, building: CommunityOrBuildingRecord): Fact[] => [
  {
    label: t('properties.community'),
    value: building.community?.name ?? t('na'),
    icon: <CommunityIconInUnitDetails {...look} />,
  },
  {
    label: `${t('properties.numberOf')}${t('properties.units')}`,
    value: Number(building.units ?? 0),
    icon: <HouseIcon {...look} />,
  },
  ...placeFacts(t, building),
  {
    label: `${t('properties.noOf')}${t('properties.floors')}`,
    value: building.no_floors === 0 ? null : (building.no_floors ?? t('na')),
    icon: <OneBuildingIcon {...look} />,
  },
  {
    label: t('unitDetails.yearBuild'),
    value: building.year_build ?? t('na'),
    icon: <EventCalenderIcon {...look} color={look.fill} />,
  },
];

const placeFacts = (t: TFunction, { city, district }: CommunityOrBuildingRecord): Fact[] => [
  { label: t('editForm.city'), value: city?.name ?? t('na'), icon: <LocationIcon {...look} /> },
  { label: t('editForm.district'), value: district?.name ?? t('na'), icon: <LocationIcon {...look} /> },
];

/** One community, or one building. */
export default function PropertiesCommunityOrBuildingDetails({
  route,
  navigation,
}: ScreenProps<'PropertiesCommunityOrBuildingDetails'>) {
  const { t } = useTranslation();
  const { type, ID } = route.params;
  const { title, subject, form } = kindTable[type];
  const details = useCommunityOrBuildingsDetails(type, ID);
  const canEdit = useAbility().can(UPDATE, subject) && details.data !== undefined;

  return (
    <SafeView>
      <Header
        name={t(title)}
        navigation={navigation}
        stored={details}
        onEdit={canEdit && (() => navigation.navigate(form, { prevData: details.data }))}
      />
      <Loaded query={details}>{record => <Details type={type} record={record} />}</Loaded>
    </SafeView>
  );
}

type DetailsProps = {
  type: ScreenProps<'PropertiesCommunityOrBuildingDetails'>['route']['params']['type'];
  record: CommunityOrBuildingRecord;
};

function Details({ type, record }: DetailsProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isCommunity = type === 'communities';
  const documents = record.documents ?? [];
  return (
    <ScrollableView customBottomPadding={40}>
      <BannerSlider bannerData={record.images ?? []} />
      <View style={styles.content}>
        <AppText role="heading" variation="h5" style={styles.name}>
          {record.name}
        </AppText>
        {isCommunity && (
          <DescriptionWithShowMore
            title={t('communityForm.aboutThisCommunity')}
            description={record.description}
          />
        )}
        <Section title={t('editForm.general')}>
          <Facts facts={isCommunity ? communityFacts(t, record) : buildingFacts(t, record)} />
        </Section>
        <FeaturesAndAmenitiesView
          title={t('communityForm.communityFeaturesAmenities')}
          featuresAndAmenitiesData={record.amenities}
        />
        {isCommunity && (
          <Can I={VIEW} a={FACILITY_SUBJECT}>
            <NavButtonWithArrow
              icon={<FacilityIcon width={30} height={30} />}
              title={t('dashboard.ownerFlow.Facilities')}
              subtitle={t('facilityButtonSubtitle')}
              onPress={() => navigation.navigate('FacilitiesList', { complexID: record.id })}
            />
          </Can>
        )}
        <NavButtonWithArrow
          icon={<DocumentsIcon width={32} height={32} fill={KivoColors.kivo_primary_main} />}
          title={t('dashboard.ownerFlow.document')}
          subtitle={`${t('newPropertyForm.documentsCount')}  ${documents.length} `}
          onPress={() => navigation.navigate('DocumentsList', { documents })}
        />
        <LocationMap title={t('LocationMapComponent.locationMap')} position={record.map} shouldRerender />
      </View>
    </ScrollableView>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: gutter },
  name: { marginVertical: rV(16) },
});
