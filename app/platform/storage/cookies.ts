/*
 * Reads and clears the native cookie store; `get` keeps the value of each cookie under its name
 * and drops its other attributes.
 */
import CookieManager from '@preeternal/react-native-cookie-manager';

import type { Cookies } from './cookies.types';

export const cookies: Cookies = {
  get: async (url) => {
    const found = Object.entries(await CookieManager.get(url));
    return Object.fromEntries(found.map(([name, cookie]) => [name, cookie.value]));
  },
  clearAll: async () => {
    await CookieManager.clearAll();
  },
};
