import * as SecureStore from 'expo-secure-store';

type SecureStorage = {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
};

export const secureStorage: SecureStorage | null = {
  get: key => SecureStore.getItemAsync(key),
  // A message may start the application while the phone is locked; the sign-in must be readable then too.
  // It must not come back from a backup on another phone.
  set: (key, text) =>
    SecureStore.setItemAsync(key, text, {
      keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
    }),
  remove: key => SecureStore.deleteItemAsync(key),
};
