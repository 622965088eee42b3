import * as Application from 'expo-application';
import { Platform } from 'react-native';

export const applicationVersion = Application.nativeApplicationVersion ?? '';

/** The same for as long as the application stays on the phone. */
export async function deviceId(): Promise<string> {
  if (Platform.OS === 'android') return Application.getAndroidId();
  return (await Application.getIosIdForVendorAsync()) ?? '';
}
