import * as Location from 'expo-location';
import { Linking, Platform, type Rationale } from 'react-native';
import { logFailure } from '@/core/log';
import { askForLocation } from './locationPermission';

export type Point = { latitude: number; longitude: number };

/** "off": the phone's location service is switched off or finds nothing. */
type LocationProblem = 'refused' | 'off' | 'failed';

const TIMEOUT_MS = 20_000;

const positionUnavailable = 2;

const problemOf = (error: unknown): LocationProblem => {
  const { code } = error as { code?: unknown };
  return code === positionUnavailable || /UNAVAILABLE|DISABLED/.test(String(code)) ? 'off' : 'failed';
};

/** Asks for the permission where it has not been given, then reads where the phone is. */
export async function readPosition(rationale: Rationale): Promise<Point | LocationProblem> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    if (!(await askForLocation(rationale))) return 'refused';
    if (!(await Location.hasServicesEnabledAsync())) return 'off';
    const tooLate = new Promise<never>((_, reject) => {
      timer = setTimeout(reject, TIMEOUT_MS, new Error('No position in time.'));
    });
    const reading = Location.getCurrentPositionAsync({
      accuracy: Location.Accuracy.Balanced,
      mayShowUserSettingsDialog: false,
    });
    const { latitude, longitude } = (await Promise.race([reading, tooLate])).coords;
    return { latitude, longitude };
  } catch (error) {
    logFailure(error);
    return problemOf(error);
  } finally {
    clearTimeout(timer);
  }
}

/** Opens the phone's location settings, where it lets an application do so. */
export async function openLocationSettings() {
  try {
    if (Platform.OS === 'android') await Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS');
    else await Linking.openSettings();
  } catch (error) {
    logFailure(error);
  }
}
