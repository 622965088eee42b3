import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** Whether the keyboard is open; after it has closed, its height stays known. */
function useKeyboard<Before extends number | false>(before: Before) {
  const [state, setState] = useState<{ isKeyboardVisible: boolean; keyboardHeight: number | Before }>({
    isKeyboardVisible: false,
    keyboardHeight: before,
  });

  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
      setState({ isKeyboardVisible: true, keyboardHeight: endCoordinates.height }),
    );
    const hidden = Keyboard.addListener('keyboardDidHide', () =>
      setState(last => ({ ...last, isKeyboardVisible: false })),
    );
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);

  return state;
}

/** Its height is false until the keyboard has first appeared. */
export const getKeyboardStats = () => useKeyboard(false);

/** Its height is 0 until the keyboard has first appeared. */
export const useKeyboardListeners = () => useKeyboard(0);
