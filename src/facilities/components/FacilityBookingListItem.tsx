import { useNavigation } from '@react-navigation/native';
import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import type { NoDataContentProps } from '@/components/lists/NoDataContent';
import { RowText } from '@/components/text/RowText';
import { rV } from '@/core/theme/scale';
import { paddingHorizontal } from '@/core/theme/sharedStyles';
import type { AskForReason } from '../data/bookingActions';
import { bookingDayText, type FacilityBookingRecord } from '../data/bookings';
import { timeSpanText } from '../data/times';
import { BookingActions } from './BookingActions';
import { FacilityHeading } from './FacilityHeading';

export const noBookings = (t: TFunction): NoDataContentProps => ({
  type: 'noTypes',
  title: t('noBookings'),
  subTitle: '',
  hasButton: false,
});

type FacilityBookingListItemProps = {
  item: FacilityBookingRecord;
  role?: string | null;
  isHistory?: boolean;
  /** A press on the card opens the details. */
  isTouchable?: boolean;
  onCancelRequest?: AskForReason;
};

export function FacilityBookingListItem({
  item,
  isTouchable,
  onCancelRequest,
  ...actions
}: FacilityBookingListItemProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const status = item.status?.status;
  const Facts = isTouchable ? Pressable : View;
  const open = () => navigation.navigate('BookingDetails', { id: item.id });

  // The buttons stand beside what is pressed: within it, a screen reader could not reach them.
  return (
    <ShadowView>
      <Facts {...(isTouchable && { role: 'button', onPress: open })} style={styles.facts}>
        <FacilityHeading facility={item.facility} />
        <RowText
          leftTitle={t('booking.BookDate')}
          leftSubtitle={bookingDayText(item)}
          rightTitle={t('bookingTime')}
          rightSubtitle={timeSpanText(item)}
        />
        <RowText
          hasMarginTop
          leftTitle={t('residentName')}
          leftSubtitle={item.user?.name || t('na')}
          rightTitle={t('status')}
          rightSubtitle={t('na')}
          status={status?.name ? status : undefined}
        />
      </Facts>
      <BookingActions {...actions} booking={item} onCancelPress={onCancelRequest} />
    </ShadowView>
  );
}

const styles = StyleSheet.create({ facts: { paddingHorizontal, paddingVertical: rV(16) } });
