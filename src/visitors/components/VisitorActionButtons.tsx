import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ActionPair } from '@/components/buttons/ActionPair';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import type { Status } from '@/components/text/StatusBadge';
import { KivoColors } from '@/core/theme/palette';
import { VISITOR_ACTIONS, VISITOR_ACTIONS_STATUSES, type VisitorAction } from '../data/statuses';

type VisitorActionButtonsProps = {
  role?: string | null;
  status: Status;
  /** A change is under way: the button that was pressed last shows it. */
  isLoading?: boolean;
  isDetailsScreen?: boolean;
  /** Leaves the outlined action out. */
  history?: boolean;
  onLeftClick: (action: VisitorAction) => void;
  onRightClick: (action: VisitorAction) => void;
  style?: StyleProp<ViewStyle>;
};

/** What a role may do with a request in this status. */
export function VisitorActionButtons({
  role,
  status,
  isLoading = false,
  isDetailsScreen = false,
  history = false,
  onLeftClick,
  onRightClick,
  style,
}: VisitorActionButtonsProps) {
  const { a, b } = VISITOR_ACTIONS[role ?? '']?.[Number(status.id)] ?? {};
  const left = history ? undefined : a;
  const right = isDetailsScreen && b === VISITOR_ACTIONS_STATUSES.VIEW_DETAILS ? undefined : b;
  if (!left && !right) return null;

  return (
    <ButtonRow style={[styles.bar, style]}>
      <ActionPair
        outlined={left}
        filled={right}
        outlinedVariation={isDetailsScreen && !right ? 'textBordered_red' : 'textNoFill'}
        isBusy={isLoading}
        opens={VISITOR_ACTIONS_STATUSES.VIEW_DETAILS}
        onPress={action => (action === left ? onLeftClick : onRightClick)(action)}
      />
    </ButtonRow>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: KivoColors.kivo_grey_100,
    backgroundColor: KivoColors.white,
  },
});
