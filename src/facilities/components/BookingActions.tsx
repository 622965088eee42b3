import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { CancelRequestModel } from '@/components/sheets/CancelRequestModel';
import { isUserAnAdminOrManager } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import {
  type AskForReason,
  type BookingAction,
  BookingCancelTypes,
  BookingCancelTypesForAdmin,
  handleBookingActions,
  type ReasonKind,
} from '../data/bookingActions';
import { type FacilityBookingRecord, useUpdateFacilityBookingStatus } from '../data/bookings';
import { BookingActionButtons } from './BookingActionButtons';

/** A successful change has begun the reading already, and it is not begun again. */
const joining = { cancelRefetch: false };

export type Refetch = (options: typeof joining) => unknown;

type BookingActionsProps = {
  booking: FacilityBookingRecord;
  role?: string | null;
  isHistory?: boolean;
  isDetails?: boolean;
  onCancelPress?: AskForReason;
  refetch?: Refetch;
};

/** The buttons of a booking, and what they do. */
export function BookingActions({ booking, role, isDetails, refetch, ...screen }: BookingActionsProps) {
  const navigation = useNavigation();
  const updateAPI = useUpdateFacilityBookingStatus();
  const act = (newStatus: BookingAction) =>
    handleBookingActions({
      ...screen,
      requestID: booking.id,
      requestItem: booking,
      newStatus,
      updateAPI,
      callbackSuccess: () => refetch?.(joining),
      navigation,
    });
  return (
    <BookingActionButtons
      role={role}
      status={booking.status?.status}
      history={screen.isHistory}
      isDetails={isDetails}
      onLeftClick={act}
      onRightClick={act}
      styleContainer={isDetails && { backgroundColor: KivoColors.white }}
    />
  );
}

/** The sheet that asks why a booking is cancelled or rejected, and its opener. A screen has one for all its rows. */
export function useReasonSheet(refetch: Refetch) {
  const { t } = useTranslation();
  const isStaff = isUserAnAdminOrManager(useRole());
  const update = useUpdateFacilityBookingStatus();
  const [visible, setVisible] = useState(false);
  const [asked, setAsked] = useState<{ id: number; kind: ReasonKind }>();
  const isReject = asked?.kind === 'reject';

  const askForReason: AskForReason = ({ id }, kind) => {
    setAsked({ id, kind });
    setVisible(true);
  };
  const sheet = asked && (
    <CancelRequestModel
      visible={visible}
      setVisible={setVisible}
      type={asked.kind}
      customTitle={t(isReject ? 'booking.rejectBooking' : 'booking.cancelBooking')}
      reasons={(isStaff ? BookingCancelTypesForAdmin : BookingCancelTypes)(t)}
      isLoading={update.isPending}
      onSubmit={(reason, reset) =>
        update.mutate({
          requestID: asked.id,
          type: isReject ? 'rejected' : 'canceled',
          body: { reason },
          onSettled() {
            setVisible(false);
            reset();
            refetch(joining);
          },
        })
      }
    />
  );
  return { askForReason, sheet };
}
