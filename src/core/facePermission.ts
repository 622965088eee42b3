import { canSignInByFace, faceSensor } from '@/device/biometrics';

/** iOS puts its question with the first look at a face: until the user has refused, the answer is yes. */
export function faceIdPermissionRequest(callback: (granted: boolean) => void) {
  if (!canSignInByFace) return callback(false);
  faceSensor().then(
    sensor => callback(sensor !== 'refused'),
    () => callback(false),
  );
}
