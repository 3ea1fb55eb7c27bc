import * as SecureStore from 'expo-secure-store';

import type { SecureStorage } from './secureStorage.types';

// Readable from the first unlocking on: background runs need the tokens while the phone is locked.
const options = (): SecureStore.SecureStoreOptions => ({
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
});

export const secureStorage: SecureStorage = {
  get: (key) => SecureStore.getItemAsync(key, options()).catch(() => null),
  set: (key, value) => SecureStore.setItemAsync(key, value, options()),
  remove: (key) => SecureStore.deleteItemAsync(key, options()),
};
