import { useNavigation } from '@react-navigation/native';
import type { TFunction } from 'i18next';
import { type ComponentProps, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { NavButtonWithArrow } from '@/components/buttons/NavButtonWithArrow';
import { LocationMap } from '@/components/map/LocationMap';
import { ImageSlider } from '@/components/media/ImageSlider';
import { addCommasToPrice } from '@/core/format';
import { renderNameRTL } from '@/core/named';
import { isUserAnOwnerOrTenant, showOrNotByManagerRole, UserRoles } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { rV } from '@/core/theme/scale';
import { TwoPapersIcon } from '@/icons/general';
import {
  BuildingIconInUnitDetails,
  BuildingsIconInUnitDetails,
  CalenderIconInUnitDetails,
  CommunityIconInUnitDetails,
  DollarInSquare,
  HomeIconInUnitDetails,
  MarkerIconInUnitDetails,
  RoomIcon,
  RulerIcon,
} from '@/icons/property';
import { counted } from '@/localization/counted';
import type { MarketEntry, UnitDetailsModel } from '../data/unitDetails';
import { AmountType } from '../data/unitPrices';
import { FeaturesAndAmenitiesView } from './Amenities';
import { FloorPlansSection } from './FloorPlansSection';
import { MarketplaceControls } from './MarketplaceControls';
import { type Fact, Facts, Section } from './Section';
import { SpecificationList } from './SpecificationList';

const generalFacts = (t: TFunction, unit: UnitDetailsModel): Fact[] => [
  { label: t('unitCategory'), value: unit.categoryName, icon: <BuildingsIconInUnitDetails /> },
  { label: t('unitType'), value: unit.unitTypeName, icon: <HomeIconInUnitDetails /> },
  { label: t('propertyDetails.City'), value: unit.cityName, icon: <MarkerIconInUnitDetails /> },
  { label: t('propertyDetails.District'), value: unit.districtName, icon: <MarkerIconInUnitDetails /> },
  { label: t('properties.community'), value: unit.communityName, icon: <CommunityIconInUnitDetails /> },
  { label: t('dashboard.building'), value: unit.buildingName, icon: <BuildingIconInUnitDetails /> },
  { label: t('propertyDetails.yearBuild'), value: unit.yearBuild, icon: <CalenderIconInUnitDetails /> },
];

/** What the unit costs; the price of a square metre only where it is priced by them. */
function priceFacts(
  t: TFunction,
  { total_amount, amount_type, price, deposit }: MarketEntry,
  [totalLabel, perSqmLabel]: [string, string],
): Fact[] {
  const fact = (label: string, value: Fact['value']) => ({
    label,
    value,
    icon: <DollarInSquare />,
    currency: t('sar'),
  });
  return [
    fact(totalLabel, total_amount),
    ...(amount_type === AmountType.SQM ? [fact(perSqmLabel, addCommasToPrice(price))] : []),
    fact(t('bookingDeposit'), addCommasToPrice(deposit)),
  ];
}

/** The unit itself: where it is, what it has and what it costs. */
export function GeneralInformationTabContent({ unit, isLatest }: ComponentProps<typeof MarketplaceControls>) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const role = useRole();
  const [isPlanOpen, setIsPlanOpen] = useState(false);
  const { rent, sale } = unit.marketplaceData;
  const plans = unit.floorPlans ?? [];

  const hasContract = [3, 6].includes(Number(unit.status?.value)) && showOrNotByManagerRole([], role);
  // Handover papers are between the company and the owner.
  const documents = (unit.documents ?? []).filter(
    ({ notes }) => role !== UserRoles.Tenant || notes !== 'handover-contract',
  );

  return (
    <>
      <Section title={t('generalSpecifications')}>
        <Facts facts={generalFacts(t, unit)} />
      </Section>
      {!!unit.specifications?.length && (
        <SpecificationList
          specifications={unit.specifications}
          buildingName={unit.buildingName}
          yearBuilt={unit.yearBuild}
        />
      )}
      <FeaturesAndAmenitiesView featuresAndAmenitiesData={unit.features} />
      {!!unit.areas?.length && (
        <Section title={t('additionalUnitAreas')}>
          <Facts
            facts={unit.areas.map(area => ({
              label: renderNameRTL(area),
              value: area.value == null ? null : `${area.value} ${t('sqm').trim()}`,
              icon: <RulerIcon />,
            }))}
          />
        </Section>
      )}
      {!!unit.rooms?.length && (
        <Section title={t('additionalRooms')}>
          <Facts
            facts={unit.rooms.map(room => ({
              label: renderNameRTL(room),
              value: room.value,
              icon: <RoomIcon />,
            }))}
          />
        </Section>
      )}
      {!!rent?.price && !!rent.deposit && !isUserAnOwnerOrTenant(role) && (
        <Section title={t('rentalDetails')}>
          <Facts
            facts={priceFacts(t, { ...rent, total_amount: addCommasToPrice(rent.total_amount) }, [
              t('marketRentalPrice'),
              t('rentPricePerSqm'),
            ])}
          />
        </Section>
      )}
      {!!sale?.price && !!sale.tax_rate && !!sale.deposit && (
        <Section title={t('saleDetails')}>
          <Facts facts={priceFacts(t, sale, [t('marketSalesPrice'), t('salesPricePerSqm')])} />
        </Section>
      )}
      <MarketplaceControls unit={unit} isLatest={isLatest} />
      <NavButtonWithArrow
        icon={<TwoPapersIcon />}
        title={t('dashboard.ownerFlow.document')}
        subtitle={`${documents.length} ${t('dashboard.ownerFlow.document', counted(documents.length))}`}
        onPress={() => navigation.navigate('DocumentsList', { documents })}
      />
      {plans.length > 0 && <FloorPlansSection data={plans} onPress={() => setIsPlanOpen(true)} />}
      <ImageSlider media={plans} isModalVisible={isPlanOpen} setIsModalVisible={setIsPlanOpen} />
      <LocationMap position={unit.map} shouldRerender style={styles.map} />
      {hasContract && (
        <NavButtonWithArrow
          icon={<TwoPapersIcon />}
          title={t('leaseDetails.RentalContract')}
          onPress={() => navigation.navigate('RentalContracts', { data: unit })}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ map: { marginBottom: rV(20) } });
