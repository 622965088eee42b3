import { useNavigation } from '@react-navigation/native';
import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import type { NoDataContentProps } from '@/components/lists/NoDataContent';
import { RowDataCard } from '@/components/text/RowDataCard';
import { isUserAnAdminOrManager } from '@/core/permissions';
import { gutter } from '@/core/theme/scale';
import {
  ageLimitText,
  bookingTypeText,
  type FacilityRecord,
  workingDaysText,
  workingHoursText,
} from '../data/facilities';
import { CardButton } from './CardButton';
import { FacilityHeading } from './FacilityHeading';

export const noFacilities = (t: TFunction): NoDataContentProps => ({
  type: 'noTypes',
  title: t('facilityNoData'),
  subTitle: t('facilityNoDataSub'),
  hasButton: false,
  mainContainerStyle: { paddingHorizontal: gutter },
});

type FacilityListItemProps = {
  item: FacilityRecord;
  /** Without it the card is that of the residents. */
  role?: string | null;
};

export function FacilityListItem({ item, role }: FacilityListItemProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const type = { title: t('newProfile.facilities.facilityType'), subtitle: bookingTypeText(t, item) };
  return (
    <RowDataCard
      paddingHeight={0}
      preRowsComponent={<FacilityHeading facility={item} />}
      data={[
        ...(isUserAnAdminOrManager(role)
          ? [type, { title: t('ageLimit'), subtitle: ageLimitText(t, item) }]
          : [{ title: t('newPropertyForm.communityName'), subtitle: item.community?.name || t('na') }, type]),
        { title: t('dashboard.ownerFlow.workingHours'), subtitle: workingHoursText(t, item) },
        { title: t('workingDays'), subtitle: workingDaysText(t, item) },
      ]}
      postRowsComponent={
        <CardButton
          title={t('viewDetails')}
          onPress={() => navigation.navigate('FacilityDetails', { id: item.id })}
        />
      }
    />
  );
}
