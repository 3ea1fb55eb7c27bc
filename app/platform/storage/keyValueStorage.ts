import AsyncStorage from '@react-native-async-storage/async-storage';

import type { PlainStorage } from './keyValueStorage.types';

export const keyValueStorage: PlainStorage = {
  get: (key) => AsyncStorage.getItem(key),
  set: (key, value) => AsyncStorage.setItem(key, value),
  remove: (key) => AsyncStorage.removeItem(key),
  setAll: (entries) => AsyncStorage.multiSet(Object.entries(entries) as [string, string][]),
};
