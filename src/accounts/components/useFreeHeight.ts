import { useWindowDimensions } from 'react-native';
import { getKeyboardStats } from '@/components/inputs/keyboard';

/** How much of the window's height the keyboard leaves. */
export function useFreeHeight() {
  const { height } = useWindowDimensions();
  const { isKeyboardVisible, keyboardHeight } = getKeyboardStats();
  return isKeyboardVisible ? height - Number(keyboardHeight) : height;
}
