import { StorageKeys } from '../core/config/StorageKeys';
import { deviceLocale } from '../platform/deviceLocale';
import { keyValueStorage } from '../platform/keyValueStorage';
import { normaliseLocale } from './normaliseLocale';

/** Stores the phone's locale and answers it. */
export const setDeviceLocalisation = async (): Promise<string> => {
  const locale = normaliseLocale(deviceLocale.localeIdentifier());
  await keyValueStorage.set(StorageKeys.DEVICE_LOCALE, locale);
  return locale;
};
