import * as SecureStore from 'expo-secure-store';

type SecureStorage = {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
};

export const secureStorage: SecureStorage | null = {
  get: key => SecureStore.getItemAsync(key),
  set: (key, text) => SecureStore.setItemAsync(key, text),
  remove: key => SecureStore.deleteItemAsync(key),
};
