import * as QuickActions from 'expo-quick-actions';

export type QuickAction = { id: string; title: string; icon: string; link: string };

/** Puts the one shortcut on the home screen; the handler gets its link when it is chosen. */
export function installQuickAction({ link, ...action }: QuickAction, onChosen: (link: string) => void) {
  const choose = (chosen?: QuickActions.Action) => {
    if (chosen?.id === action.id && typeof chosen.params?.link === 'string') onChosen(chosen.params.link);
  };
  void QuickActions.setItems([{ ...action, params: { link } }]).catch(error =>
    console.log('Something went wrong:', error),
  );
  choose(QuickActions.initial);
  const subscription = QuickActions.addListener(choose);
  return () => {
    subscription.remove();
    void QuickActions.setItems([]);
  };
}
