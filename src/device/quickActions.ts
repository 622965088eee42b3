import * as QuickActions from 'expo-quick-actions';
import { logFailure } from '@/core/log';

export type QuickAction = { id: string; title: string; icon: string; link: string };

/** Puts the one shortcut on the home screen; the handler gets its link when it is chosen. */
export function installQuickAction({ link, ...action }: QuickAction, onChosen: (link: string) => void) {
  void QuickActions.setItems([{ ...action, params: { link } }]).catch(error => logFailure(error));
  // On Android any application can send an action, with a link of its own.
  const subscription = QuickActions.addListener(({ id }) => {
    if (id === action.id) onChosen(link);
  });
  return () => {
    subscription.remove();
    void QuickActions.setItems([]);
  };
}
