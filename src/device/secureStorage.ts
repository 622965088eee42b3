import * as SecureStore from 'expo-secure-store';

type SecureStorage = {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
};

export const secureStorage: SecureStorage | null = {
  get: key => SecureStore.getItemAsync(key),
  // A message may start the application while the phone is locked; the sign-in must be readable then too.
  set: (key, text) =>
    SecureStore.setItemAsync(key, text, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK }),
  remove: key => SecureStore.deleteItemAsync(key),
};
