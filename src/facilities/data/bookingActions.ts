import type { TFunction } from 'i18next';
import type { Status } from '@/components/text/StatusBadge';
import { named } from '@/core/named';
import { UserRoles } from '@/core/permissions';
import { KivoColors } from '@/core/theme/palette';
import { tones } from '@/core/theme/tones';
import { type CancelReason, OTHER_REASON_ID } from '@/data/cancelReasons';
import type { FacilityBookingRecord, useUpdateFacilityBookingStatus } from './bookings';

/** An action has the id of the status that it leads to. */
export const BOOKING_ACTIONS_STATUSES = {
  WAITING: named(19, 'Waiting', 'قيد المراجعة'),
  APPROVE: named(20, 'Approve', 'قبول'),
  REJECT: named(21, 'Reject', 'رفض'),
  CANCEL: named(22, 'Cancel', 'إلغاء'),
  VIEW_DETAILS: named(999, 'View Details', 'عرض التفاصيل'),
};

const { WAITING, APPROVE, REJECT, CANCEL, VIEW_DETAILS } = BOOKING_ACTIONS_STATUSES;

export type BookingAction = ReturnType<typeof named>;

/** The left and the right button. */
type Cell = { a?: BookingAction; b?: BookingAction };
type Row = Record<number, Cell | undefined>;

/** By role and status. */
export function BOOKING_ACTIONS(canApprove: boolean, canReject: boolean): Record<string, Row | undefined> {
  const staff: Row = {
    [WAITING.id]: { a: canReject ? REJECT : undefined, b: canApprove ? APPROVE : undefined },
    [APPROVE.id]: { a: CANCEL },
  };
  const resident: Row = {
    [WAITING.id]: { a: CANCEL, b: VIEW_DETAILS },
    [APPROVE.id]: { a: CANCEL, b: VIEW_DETAILS },
    [REJECT.id]: { b: VIEW_DETAILS },
    [CANCEL.id]: { b: VIEW_DETAILS },
  };
  return {
    [UserRoles.Admin]: staff,
    [UserRoles.ServiceManagers]: staff,
    [UserRoles.AccountAdmin]: staff,
    [UserRoles.Owner]: resident,
    [UserRoles.Tenant]: resident,
  };
}

const approved = { backgroundColor: KivoColors.kivo_secondary_10, color: KivoColors.kivo_text_primary };
const colors = { [WAITING.id]: tones.warning, [REJECT.id]: tones.error, [CANCEL.id]: tones.error };

export const getBookingStatusColors = (id?: Status['id']) => colors[Number(id)] ?? approved;

const reasonsWith =
  (absence: 'requests.iamNotAvailable' | 'requests.tenantNotAvailable') =>
  (t: TFunction): CancelReason[] => [
    { id: 1, name: t('requests.bookingTimeNotCorrect') },
    { id: 2, name: t(absence) },
    { id: OTHER_REASON_ID, name: t('requests.other') },
  ];

export const BookingCancelTypes = reasonsWith('requests.iamNotAvailable');
export const BookingCancelTypesForAdmin = reasonsWith('requests.tenantNotAvailable');

export type ReasonKind = 'cancel' | 'reject';
export type AskForReason = (booking: FacilityBookingRecord, kind: ReasonKind) => void;

type ChosenAction = {
  requestID: number;
  requestItem: FacilityBookingRecord;
  newStatus: BookingAction;
  updateAPI: Pick<ReturnType<typeof useUpdateFacilityBookingStatus>, 'mutate'>;
  onCancelPress?: AskForReason;
  isHistory?: boolean;
  navigation: { navigate(route: 'BookingDetails', params: { id: number; isHistory?: boolean }): void };
};

export function handleBookingActions({ requestID, requestItem, newStatus, ...screen }: ChosenAction) {
  switch (newStatus.id) {
    case CANCEL.id:
      return screen.onCancelPress?.(requestItem, 'cancel');
    case REJECT.id:
      return screen.onCancelPress?.(requestItem, 'reject');
    case APPROVE.id:
      return screen.updateAPI.mutate({ requestID, type: 'booked' });
    case VIEW_DETAILS.id:
      return screen.navigation.navigate('BookingDetails', { id: requestID, isHistory: screen.isHistory });
  }
}
