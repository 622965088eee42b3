import { useNavigation } from '@react-navigation/native';
import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { evenly } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { Checkbox } from '@/components/inputs/CheckBoxGroup';
import { StatusBadge } from '@/components/text/StatusBadge';
import { joinNames } from '@/core/named';
import { isUserAnOwnerOrTenant } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import type { Icon } from '@/icons/Drawing';
import { BuildingIcon, HomeIconInUnitDetails, HouseIcon, LocationIcon } from '@/icons/property';
import type { PropertyListRecord, UnitListRecord } from '../data/propertiesList';
import { renderUnitStatusColors } from '../data/statuses';
import { PropertyCard } from './PropertyCard';
import type { Fact } from './Section';

export const fact = (label: string, FactIcon: Icon, value: Fact['value']): Fact => ({
  label,
  icon: <FactIcon width={18} height={18} fill={KivoColors.kivo_grey_600} />,
  value,
});

const communityFacts = (t: TFunction, community: PropertyListRecord) => [
  fact(t('location'), LocationIcon, joinNames([community.district_name, community.city_name]) || null),
  fact(t('communityForm.numberOfBuildings'), BuildingIcon, community.buildings_count),
  fact(t('communityForm.numberOfUnits'), HouseIcon, community.units_count),
];

const buildingFacts = (t: TFunction, building: PropertyListRecord) => [
  fact(
    t('location'),
    LocationIcon,
    building.district_name ? `${building.district_name} ${building.city_name ?? ''}`.trim() : t('na'),
  ),
  fact(t('communityForm.communityName'), BuildingIcon, building.community_name),
  fact(t('communityForm.numberOfUnits'), HouseIcon, building.units_count),
];

export const unitFacts = (
  t: TFunction,
  unit: Pick<UnitListRecord, 'type_name' | 'community_name' | 'building_name'>,
) => [
  fact(t('unitForm.unitType'), HomeIconInUnitDetails, unit.type_name),
  fact(t('communityForm.communityName'), BuildingIcon, unit.community_name),
  fact(t('buildingName'), HouseIcon, unit.building_name ?? t('na')),
];

type PropertiesListItemProps =
  | { type: 'communities' | 'buildings'; item: PropertyListRecord }
  | {
      type: 'units';
      item: UnitListRecord;
      selected?: boolean;
      /** With it the unit can be chosen, and the card leads nowhere. */
      setSelected?: (unit: UnitListRecord) => void;
    };

/** A community, building or unit in a list. */
export function PropertiesListItem(props: PropertiesListItemProps) {
  return props.type === 'units' ? (
    <UnitCard {...props} />
  ) : (
    <CommunityOrBuildingCard type={props.type} item={props.item} />
  );
}

type UnitCardProps = Extract<PropertiesListItemProps, { type: 'units' }>;

function UnitCard({ item, selected = false, setSelected }: UnitCardProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isResident = isUserAnOwnerOrTenant(useRole());
  const mark = setSelected ? (
    <Checkbox isChecked={selected} onPress={() => setSelected(item)} aria-label={item.name ?? undefined} />
  ) : (
    !isResident && <StatusBadge status={item.status} renderStatusColors={renderUnitStatusColors} />
  );
  return (
    <PropertyCard name={item.name} pictureUrl={item.photos?.[0]?.url} facts={unitFacts(t, item)} mark={mark}>
      {!setSelected && (
        <MainButton
          variation="textSolid"
          title={t('viewDetails')}
          onPress={() => navigation.navigate('PropertiesUnitDetails', { unitID: item.id })}
          styleButton={evenly}
        />
      )}
    </PropertyCard>
  );
}

type CommunityOrBuildingCardProps = Extract<PropertiesListItemProps, { item: PropertyListRecord }>;

function CommunityOrBuildingCard({ type, item }: CommunityOrBuildingCardProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();

  const openProperties = () =>
    navigation.navigate('PropertiesBuildingsUnitsList', {
      type,
      [type === 'communities' ? 'community' : 'building']: item,
      title: item.name ?? undefined,
    });

  return (
    <PropertyCard
      name={item.name}
      pictureUrl={item.images?.[0]?.url}
      facts={type === 'communities' ? communityFacts(t, item) : buildingFacts(t, item)}
    >
      <MainButton
        variation="textNoFill"
        title={t('Properties')}
        onPress={openProperties}
        styleButton={evenly}
        styleTitle={{ color: KivoColors.kivo_primary_main }}
      />
      <MainButton
        variation="textSolid"
        title={t('viewDetails')}
        onPress={() => navigation.navigate('PropertiesCommunityOrBuildingDetails', { type, ID: item.id })}
        styleButton={evenly}
      />
    </PropertyCard>
  );
}
