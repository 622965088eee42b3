import { setStringAsync } from 'expo-clipboard';
import Toast from 'react-native-toast-message';
import { AlertHelper } from './alerts';

/** Copies a text and says so near the bottom of the screen. */
export async function saveToClipBoard(text: string) {
  try {
    await setStringAsync(text);
    Toast.show({ text1: 'Copied to clipboard', position: 'bottom', visibilityTime: 2000 });
  } catch {
    AlertHelper.showError();
  }
}
