import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { LayoutAnimation, type StyleProp, type ViewStyle } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { CalendarIcon } from '@/icons/controls';
import { BuildingIcon } from '@/icons/property';
import { specificationItemResponse, type UnitSpecification } from '../data/unitDetails';
import { RemoteIcon } from './Amenities';
import { type Fact, Facts, Section } from './Section';

const SHORT_LIST = 4;

const grey = KivoColors.kivo_grey_600;

type SpecificationListProps = {
  specifications?: UnitSpecification[] | null;
  buildingName?: string | null;
  yearBuilt?: string | number | null;
  containerStyle?: StyleProp<ViewStyle>;
};

/** What is known of a unit, the first rows of it at first. */
export function SpecificationList({
  specifications,
  buildingName,
  yearBuilt,
  containerStyle,
}: SpecificationListProps) {
  const { t } = useTranslation('market');
  const [isOpen, setIsOpen] = useState(false);

  const year: Fact = {
    icon: <CalendarIcon width={18} height={18} fill={grey} />,
    label: t('yearBuilt'),
    value: yearBuilt,
  };
  const facts: Fact[] = [
    { icon: <BuildingIcon fill={grey} />, label: t('buildingName'), value: buildingName || '---' },
    ...(yearBuilt ? [year] : []),
    ...(specifications ?? [])
      .map(specificationItemResponse)
      .flatMap(({ icon, title, label }) =>
        title ? { icon: <RemoteIcon url={icon} size={18} color={grey} />, label, value: title } : [],
      ),
  ];

  return (
    <Section title={t('specifications')} style={containerStyle}>
      <Facts facts={isOpen ? facts : facts.slice(0, SHORT_LIST)} />
      {facts.length > SHORT_LIST && (
        <MainButton
          variation="textBordered"
          title={t(isOpen ? 'showLess' : 'viewMore')}
          onPress={() => {
            LayoutAnimation.easeInEaseOut();
            setIsOpen(!isOpen);
          }}
          styleButton={{ marginTop: rV(16) }}
        />
      )}
    </Section>
  );
}
