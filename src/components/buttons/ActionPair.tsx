import { type ComponentProps, useState } from 'react';
import { pale } from '@/core/theme/sharedStyles';
import { evenly } from './BottomBar';
import { MainButton } from './MainButton';

type ActionPairProps<Action> = {
  outlined?: Action | null;
  filled?: Action | null;
  /** One is under way, or what comes next isn't known yet. */
  isBusy: boolean;
  /** Only opens the record, and waits for nothing. */
  opens?: Action;
  onPress: (action: Action) => void;
  outlinedVariation?: ComponentProps<typeof MainButton>['variation'];
};

/** What can be done next with a record, side by side. While they wait, the one that was pressed turns. */
export function ActionPair<Action extends { name: string }>({
  outlined,
  filled,
  isBusy,
  opens,
  onPress,
  outlinedVariation = 'textNoFill',
}: ActionPairProps<Action>) {
  const [pressed, setPressed] = useState<Action>();
  const actions = [outlined, filled].filter(action => !!action);
  const waiting = actions.filter(action => isBusy && action !== opens);
  // It may also have been pressed on another screen.
  const turning = waiting.find(action => action === pressed) ?? waiting.at(-1);

  return actions.map(action => (
    <MainButton
      key={action === filled ? 'filled' : 'outlined'}
      variation={action === filled ? 'textFill' : outlinedVariation}
      title={action.name}
      disabled={waiting.includes(action)}
      loading={action === turning}
      onPress={() => {
        setPressed(action);
        onPress(action);
      }}
      styleButton={[evenly, waiting.includes(action) && action !== turning && pale]}
    />
  ));
}
