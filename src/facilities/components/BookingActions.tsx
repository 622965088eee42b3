import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { useAsked } from '@/components/alerts/useAsked';
import { CancelRequestModel } from '@/components/sheets/CancelRequestModel';
import { useIsDecided } from '@/core/change';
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
import { bookingSteps, type FacilityBookingRecord, useUpdateFacilityBookingStatus } from '../data/bookings';
import { BookingActionButtons } from './BookingActionButtons';

type BookingActionsProps = {
  booking: FacilityBookingRecord;
  role?: string | null;
  isHistory?: boolean;
  isDetails?: boolean;
  onCancelPress?: AskForReason;
};

/** The buttons of a booking, and what they do. */
export function BookingActions({ booking, role, isDetails, ...screen }: BookingActionsProps) {
  const navigation = useNavigation();
  const updateAPI = useUpdateFacilityBookingStatus();
  const isDecided = useIsDecided(booking, bookingSteps);
  const act = (newStatus: BookingAction) =>
    handleBookingActions({
      ...screen,
      requestID: booking.id,
      requestItem: booking,
      newStatus,
      updateAPI,
      navigation,
    });
  return (
    <BookingActionButtons
      role={role}
      status={booking.status?.status}
      isLoading={isDecided}
      history={screen.isHistory}
      isDetails={isDetails}
      onLeftClick={act}
      onRightClick={act}
      styleContainer={isDetails && { backgroundColor: KivoColors.white }}
    />
  );
}

type Asked = { id: number; kind: ReasonKind };

/** The sheet that asks why a booking is cancelled or rejected, and its opener. A screen has one for all its rows. */
export function useReasonSheet() {
  const { about, visible, ask, close } = useAsked<Asked>();
  const askForReason: AskForReason = ({ id }, kind) => ask({ id, kind });
  // Asked again about the same booking, it still knows of what is under way.
  const key = about && `${about.kind} ${about.id}`;
  const sheet = about && <ReasonSheet key={key} {...about} visible={visible} onClose={close} />;
  return { askForReason, sheet };
}

function ReasonSheet({ id, kind, visible, onClose }: Asked & { visible: boolean; onClose: () => void }) {
  const { t } = useTranslation();
  const isStaff = isUserAnAdminOrManager(useRole());
  const update = useUpdateFacilityBookingStatus();
  const isReject = kind === 'reject';
  return (
    <CancelRequestModel
      visible={visible}
      setVisible={onClose}
      type={kind}
      customTitle={t(isReject ? 'booking.rejectBooking' : 'booking.cancelBooking')}
      reasons={(isStaff ? BookingCancelTypesForAdmin : BookingCancelTypes)(t)}
      isLoading={update.isPending}
      onSubmit={(reason, reset) =>
        update.mutate({
          requestID: id,
          type: isReject ? 'rejected' : 'canceled',
          body: { reason },
          onSettled() {
            reset();
            onClose();
          },
        })
      }
    />
  );
}
