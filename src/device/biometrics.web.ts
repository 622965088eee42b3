import type { FaceSensor } from './biometrics';
import { fromBefore } from './outside.web';

/** A browser has no face sensor, unless whoever starts the application says what one would answer. */
const sensor = fromBefore<{ state: FaceSensor; knowsFace: boolean }>('face');

export const canSignInByFace = sensor !== null;

export const faceSensor = async (): Promise<FaceSensor> => sensor?.state ?? 'refused';

export const checkFace = async (_prompt: string) => sensor?.knowsFace ?? false;

export async function openApplicationSettings() {}
