import { useTranslation } from 'react-i18next';
import { Image, type ImageRequireSource } from 'react-native';
import { Checkbox } from '@/components/inputs/CheckBoxGroup';
import { IMAGES } from '@/icons/images';
import { BuildingIcon, SubTypeIcon } from '@/icons/property';
import { arabicCrazyNaming, type PropertyPickerRecord } from '../data/propertyPicker';
import { PropertyCard } from './PropertyCard';

type PropertyItemProps = {
  item: PropertyPickerRecord;
  /** 0 for a community, 1 for a building. */
  variant?: 0 | 1;
  selected?: boolean;
  /** With it the card has a box to tick. */
  setSelected?: (item: PropertyPickerRecord) => void;
  isSelectionDisabled?: boolean;
  /** A row of what somebody is assigned to. */
  fromProfessionalFlow?: boolean;
};

const picture = (source: ImageRequireSource) => <Image source={source} style={{ width: 16, height: 16 }} />;

/** A community or building among those that can be assigned, or are. */
export function PropertyItem({
  item,
  variant,
  selected = false,
  setSelected,
  isSelectionDisabled = false,
  fromProfessionalFlow = false,
}: PropertyItemProps) {
  const { t } = useTranslation();
  const name = fromProfessionalFlow && variant === undefined ? item.community?.name : item.name;
  const district = item.district?.name;

  const numberOf = (count: unknown, kind: 'buildings' | 'units') =>
    count == null || Number.isNaN(Number(count))
      ? t('na')
      : `${Number(count) || ''} ${arabicCrazyNaming(count, kind)}`;

  const facts = [
    {
      label: t('properties.location'),
      icon: <SubTypeIcon />,
      value: item.location || (district ? `${district} - ${item.city?.name ?? ''}` : t('na')),
    },
    variant !== 1 && {
      label: `${t('properties.numberOf')}${t('properties.buildings')}`,
      icon: <BuildingIcon />,
      value: numberOf(item.buildings_count, 'buildings'),
    },
    (!fromProfessionalFlow || variant === 1) && {
      label: `${t('properties.nameOf')} ${t('properties.community')}`,
      icon: picture(IMAGES.buildingLine),
      value: item.community?.name,
    },
    {
      label: `${t('properties.numberOf')}${t('properties.units')}`,
      icon: picture(IMAGES.house),
      value: numberOf(item.units_count, 'units'),
    },
  ];

  return (
    <PropertyCard
      name={name}
      pictureUrl={item.images?.at(-1)?.url}
      facts={facts.filter(fact => fact !== false)}
      isSelected={selected}
      mark={
        setSelected ? (
          <Checkbox
            isChecked={selected}
            isDisabled={isSelectionDisabled}
            onPress={() => setSelected(item)}
            aria-label={name ?? undefined}
          />
        ) : null
      }
    />
  );
}
