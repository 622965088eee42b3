import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { evenly } from '@/components/buttons/BottomBar';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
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
      {left && (
        <MainButton
          variation="textNoFill"
          title={left.name}
          onPress={() => props.onLeftClick(left)}
          styleButton={evenly}
        />
      )}
      {right && (
        <MainButton
          variation="textFill"
          title={right.name}
          onPress={() => props.onRightClick(right)}
          styleButton={evenly}
        />
      )}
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
