import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ActionPair } from '@/components/buttons/ActionPair';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import type { Status } from '@/components/text/StatusBadge';
import { AbilityActions, AbilitySubjects, useAbility } from '@/core/permissions';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { paddingHorizontal } from '@/core/theme/sharedStyles';
import { BOOKING_ACTIONS, BOOKING_ACTIONS_STATUSES, type BookingAction } from '../data/bookingActions';

const { APPROVE_PERMISSION, REJECT } = AbilityActions;
const { FACILITY_BOOKINGS_REQUEST_SUBJECT: BOOKINGS } = AbilitySubjects;
const { VIEW_DETAILS } = BOOKING_ACTIONS_STATUSES;

type BookingActionButtonsProps = {
  role?: string | null;
  status?: Status | null;
  /** A change is under way. */
  isLoading: boolean;
  onLeftClick: (action: BookingAction) => void;
  onRightClick: (action: BookingAction) => void;
  /** What is past can only be looked at. */
  history?: boolean;
  /** The details don't offer to open themselves. */
  isDetails?: boolean;
  styleContainer?: StyleProp<ViewStyle>;
};

/** What the user can do with a booking now. */
export function BookingActionButtons({
  role,
  status,
  history,
  isDetails,
  ...props
}: BookingActionButtonsProps) {
  const ability = useAbility();
  const table = BOOKING_ACTIONS(ability.can(APPROVE_PERMISSION, BOOKINGS), ability.can(REJECT, BOOKINGS));
  const cell = history ? { b: VIEW_DETAILS } : table[role ?? '']?.[Number(status?.id)];
  const left = cell?.a;
  const right = isDetails && cell?.b === VIEW_DETAILS ? undefined : cell?.b;
  if (!left && !right) return null;

  return (
    <ButtonRow style={[styles.bar, props.styleContainer]}>
      <ActionPair
        outlined={left}
        filled={right}
        isBusy={props.isLoading}
        opens={VIEW_DETAILS}
        onPress={action => (action === left ? props.onLeftClick : props.onRightClick)(action)}
      />
    </ButtonRow>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingHorizontal,
    paddingVertical: rV(12),
    borderTopWidth: 1,
    borderTopColor: KivoColors.kivo_grey_100,
  },
});
