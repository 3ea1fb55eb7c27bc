import { openSecret, sealSecret } from '../browser/secretBox';
import type { SecureStorage } from './secureStorage.types';

const prefix = 'secure:';

export const secureStorage: SecureStorage = {
  get: async (key) => {
    const sealed = localStorage.getItem(prefix + key);
    return sealed === null ? null : openSecret(key, sealed);
  },
  set: async (key, value) => localStorage.setItem(prefix + key, await sealSecret(key, value)),
  remove: async (key) => localStorage.removeItem(prefix + key),
};
