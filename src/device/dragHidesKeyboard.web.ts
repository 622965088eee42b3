import { type GestureResponderEvent, Keyboard } from 'react-native';

/** The toolkit's own mode takes the focus at every scroll, also when results grow fewer while the user types. */
export const dragHidesKeyboard = {
  onTouchMove({ target }: GestureResponderEvent) {
    if ((target as unknown) !== document.activeElement) Keyboard.dismiss();
  },
};
