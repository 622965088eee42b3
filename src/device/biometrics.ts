import { createKeys, isSensorAvailable, verifyKeySignature } from '@sbaiahmed1/react-native-biometrics';
import { Linking, Platform } from 'react-native';

/** Only iPhones sign in by face. */
export const canSignInByFace = Platform.OS === 'ios';

/** "locked" after too many wrong faces; "refused" without the user's permission, or without a face sensor. */
export type FaceSensor = 'ready' | 'locked' | 'refused';

export async function faceSensor(): Promise<FaceSensor> {
  const { available, biometryType, errorCode } = await isSensorAvailable();
  if (available && biometryType === 'FaceID') return 'ready';
  return errorCode?.startsWith('BIOMETRY_LOCKOUT') ? 'locked' : 'refused';
}

/** Has the phone look at its user: a fresh key signs only for a face that it knows. */
export async function checkFace(prompt: string) {
  await createKeys();
  const { success } = await verifyKeySignature('', `${Math.round(Date.now() / 1000)}${prompt}`, prompt);
  return success;
}

export const openApplicationSettings = () => Linking.openSettings();
