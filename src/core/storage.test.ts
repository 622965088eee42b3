/*
 * Checks how storage splits records between a keychain, played here by a map, and AsyncStorage.
 * The single test runs in order, since clearing the leftovers happens once per run of the module.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { getItem, removeItem, saveItem } from './storage';

/** The keychain of a phone on which the application has been installed before. */
const mockKeychain = new Map([
  ['user', '["left over"]'],
  ['AUTH_TOKEN', '"left over"'],
]);

// Jest lifts this call above the imports; the map is only touched once a method runs, when it
// exists.
jest.mock('@/device/secureStorage', () => ({
  secureStorage: {
    get: async (key: string) => mockKeychain.get(key) ?? null,
    set: async (key: string, text: string) => void mockKeychain.set(key, text),
    remove: jest.fn(async (key: string) => void mockKeychain.delete(key)),
  },
}));

const session = { access_token: 'secret', data: { id: 7, token: 'secret too' }, subdomain: 'Vora' };

test('a phone keeps tokens in its secure storage alone, and forgets those of an earlier installation', async () => {
  const { secureStorage } = jest.requireMock('@/device/secureStorage');
  // The first clearing fails, so nothing is saved, and the read below has to try the clearing
  // again.
  secureStorage.remove.mockRejectedValueOnce(new Error('locked'));
  expect(await saveItem('user', session)).toBe(false);

  expect(await getItem('AUTH_TOKEN')).toBeNull();
  expect(mockKeychain.size).toBe(0);

  await saveItem('user', session);
  await saveItem('AUTH_TOKEN', 'secret');
  expect(await getItem('user')).toEqual(session);
  expect(await getItem('AUTH_TOKEN')).toBe('secret');
  const ordinary = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
  expect(JSON.stringify(ordinary)).not.toContain('secret');

  // Even so the part in AsyncStorage is removed, and without it the tokens left in the keychain
  // are not read.
  secureStorage.remove.mockRejectedValueOnce(new Error('locked'));
  expect(await removeItem('user')).toBe(false);
  expect(await getItem('user')).toBeNull();
});
