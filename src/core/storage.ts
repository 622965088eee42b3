import AsyncStorage from '@react-native-async-storage/async-storage';
import { secureStorage } from '@/device/secureStorage';
import { logFailure } from './log';

export const AsyncKeys = {
  USER_DATA: 'USER_DATA',
  LANGUAGE: 'LANGUAGE',
  AUTH_TOKEN: 'AUTH_TOKEN',
  NOTIFICATIONS_TOKEN: 'NOTIFICATIONS_TOKEN',
  APP_ENVIRONMENT: 'APP_ENVIRONMENT',
  FACE_ID_DATA: 'FACE_ID_DATA',
  IS_FACE_ID_SAVED_IN_DATABASE: 'IS_FACE_ID_SAVED_IN_DATABASE',
} as const;

/** Records that are secret as a whole, and records of which only the tokens are. */
const secretRecords: string[] = [AsyncKeys.AUTH_TOKEN, AsyncKeys.FACE_ID_DATA];
const recordsWithTokens = ['user', 'root'];
const tokenFields = new Set(['access_token', 'authToken', 'token']);

const installedKey = 'installed';

/** The secure storage of a phone outlives the application: what an earlier installation left there goes. */
async function clearLeftovers() {
  if (!secureStorage || (await AsyncStorage.getItem(installedKey))) return;
  for (const key of [...secretRecords, ...recordsWithTokens]) await secureStorage.remove(key);
  await AsyncStorage.setItem(installedKey, 'true');
}

let leftoversCleared: Promise<void> | undefined;

async function secureFor(key: string) {
  if (!secureStorage || !(secretRecords.includes(key) || recordsWithTokens.includes(key))) return null;
  leftoversCleared ??= clearLeftovers();
  try {
    await leftoversCleared;
  } catch (error) {
    // The next caller tries again.
    leftoversCleared = undefined;
    throw error;
  }
  return secureStorage;
}

/** Takes the tokens out of a record's text; in their places stand their numbers in the list. */
export function withoutTokens(text: string) {
  const tokens: string[] = [];
  const record = JSON.parse(text, (name, value) =>
    tokenFields.has(name) && typeof value === 'string' ? tokens.push(value) - 1 : value,
  );
  return { text: JSON.stringify(record), tokens };
}

export function withTokens(text: string, tokens: string[]) {
  return JSON.parse(text, (name, value) =>
    tokenFields.has(name) && typeof value === 'number' ? tokens[value] : value,
  );
}

export async function saveItem(key: string, value: unknown): Promise<boolean> {
  try {
    const text = JSON.stringify(value) ?? 'null';
    const secure = await secureFor(key);
    if (secure && secretRecords.includes(key)) {
      await secure.set(key, text);
    } else if (secure) {
      const parts = withoutTokens(text);
      await secure.set(key, JSON.stringify(parts.tokens));
      await AsyncStorage.setItem(key, parts.text);
    } else {
      await AsyncStorage.setItem(key, text);
    }
    return true;
  } catch (error) {
    logFailure(error);
    return false;
  }
}

/** The stored value, or null when there is none or it can't be read. */
export async function getItem<T>(key: string): Promise<T | null> {
  try {
    const secure = await secureFor(key);
    if (secure && secretRecords.includes(key)) return JSON.parse((await secure.get(key)) ?? 'null');
    const text = await AsyncStorage.getItem(key);
    if (!text) return null;
    return secure ? withTokens(text, JSON.parse((await secure.get(key)) ?? '[]')) : JSON.parse(text);
  } catch (error) {
    logFailure(error);
    return null;
  }
}

export async function removeItem(key: string): Promise<boolean> {
  try {
    const secure = await secureFor(key);
    try {
      await secure?.remove(key);
    } finally {
      // A record without its tokens signs nobody in, nor do tokens without their record.
      await AsyncStorage.removeItem(key);
    }
    return true;
  } catch (error) {
    logFailure(error);
    return false;
  }
}
