import AsyncStorage from '@react-native-async-storage/async-storage';
import { forceRTL, isRTL } from '@/device/direction';
import { restart } from '@/device/restart';
import { i18n } from './i18n';

const triedKey = 'restartedForDirection';

const RESTART_MS = 5000;

/**
 * The forced direction of a fresh installation only shows at the next start. One restart is tried, and ends this
 * run before the promise does: should it not help, the wrong direction is better than no application.
 */
export async function repairDirection() {
  if (i18n.language !== 'ar' || isRTL) return AsyncStorage.removeItem(triedKey);
  if (await AsyncStorage.getItem(triedKey)) return;
  await AsyncStorage.setItem(triedKey, 'true');
  forceRTL(true);
  restart();
  await new Promise(resolve => setTimeout(resolve, RESTART_MS));
}
