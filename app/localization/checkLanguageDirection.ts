import { StorageKeys } from '../core/config/StorageKeys';
import { readStoredJson } from '../core/settings/readStoredJson';
import { keyValueStorage } from '../platform/keyValueStorage';
import { isArabic } from './isArabic';
import type { LanguageEntry } from './types';

/** Stores whether the language in force runs from right to left. Nothing before the phone's locale is known. */
export const checkLanguageDirection = async (): Promise<'true' | 'false' | undefined> => {
  const deviceLocale = await keyValueStorage.get(StorageKeys.DEVICE_LOCALE);
  if (!deviceLocale) return undefined;
  const selected = await readStoredJson<LanguageEntry>(StorageKeys.SELECTED_LANGUAGE);
  const direction = isArabic(selected?.localeCode ?? deviceLocale) ? 'true' : 'false';
  await keyValueStorage.set(StorageKeys.DISPLAY_RTL, direction);
  return direction;
};
