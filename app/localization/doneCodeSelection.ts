import dayjs from 'dayjs';

import { StorageKeys } from '../core/config/StorageKeys';
import { ports } from '../core/ports';
import { readStoredJson } from '../core/settings/readStoredJson';
import type { AppThunk } from '../core/store/types';
import { deviceLocale } from '../platform/deviceLocale';
import { keyValueStorage } from '../platform/keyValueStorage';
import { defaultLanguage, doneLanguageCode } from './languageCodeReducer';
import { isArabic } from './languageList';
import { localeStrings } from './localeStrings';
import { setDeviceLocalisation, setLanguage } from './setLanguage';
import type { LanguageEntry, LocaleCode } from './types';

/** Stores whether the language in force runs from right to left. Nothing before the phone's locale is known. */
const checkLanguageDirection = async (): Promise<'true' | 'false' | undefined> => {
  const deviceLocale = await keyValueStorage.get(StorageKeys.DEVICE_LOCALE);
  if (!deviceLocale) return undefined;
  const selected = await readStoredJson<LanguageEntry>(StorageKeys.SELECTED_LANGUAGE);
  const direction = isArabic(selected?.localeCode ?? deviceLocale) ? 'true' : 'false';
  await keyValueStorage.set(StorageKeys.DISPLAY_RTL, direction);
  return direction;
};

/** The date library's own languages, each read when it is chosen. English (US) is built in. */
const loaders: Record<string, () => Promise<unknown>> = {
  en: () => Promise.resolve(),
  ar: () => import('dayjs/locale/ar'),
  'zh-cn': () => import('dayjs/locale/zh-cn'),
  'zh-tw': () => import('dayjs/locale/zh-tw'),
  cs: () => import('dayjs/locale/cs'),
  da: () => import('dayjs/locale/da'),
  nl: () => import('dayjs/locale/nl'),
  'en-gb': () => import('dayjs/locale/en-gb'),
  fi: () => import('dayjs/locale/fi'),
  fr: () => import('dayjs/locale/fr'),
  'fr-ca': () => import('dayjs/locale/fr-ca'),
  de: () => import('dayjs/locale/de'),
  el: () => import('dayjs/locale/el'),
  hi: () => import('dayjs/locale/hi'),
  hu: () => import('dayjs/locale/hu'),
  it: () => import('dayjs/locale/it'),
  ja: () => import('dayjs/locale/ja'),
  ko: () => import('dayjs/locale/ko'),
  nb: () => import('dayjs/locale/nb'),
  pl: () => import('dayjs/locale/pl'),
  pt: () => import('dayjs/locale/pt'),
  'pt-br': () => import('dayjs/locale/pt-br'),
  ro: () => import('dayjs/locale/ro'),
  ru: () => import('dayjs/locale/ru'),
  es: () => import('dayjs/locale/es'),
  'es-mx': () => import('dayjs/locale/es-mx'),
  sv: () => import('dayjs/locale/sv'),
  th: () => import('dayjs/locale/th'),
  tr: () => import('dayjs/locale/tr'),
};

/** Dates and times follow the language. Without a code they stay as they are. */
const setLanguageForTimeFunctions = async (timeLocaleCode?: string): Promise<void> => {
  const load = timeLocaleCode ? loaders[timeLocaleCode] : undefined;
  if (!timeLocaleCode || !load) return;
  await load();
  dayjs.locale(timeLocaleCode);
};

const restart = async (): Promise<void> => {
  await ports.saveSessionInfo();
  await deviceLocale.restartApplication();
};

/** Turns the layout round where the language needs it. That takes a restart, which keeps the person signed in. */
const settleLayoutDirection = async (locale: LocaleCode, mayTurnBack: boolean): Promise<void> => {
  if (isArabic(locale) === deviceLocale.isRTL) return;
  if (isArabic(locale)) {
    deviceLocale.forceRTL(true);
    await restart();
  } else if (mayTurnBack) {
    deviceLocale.allowRTL(false);
    deviceLocale.forceRTL(false);
    await restart();
  }
};

const storedLanguage = async (): Promise<LanguageEntry> =>
  (await readStoredJson<LanguageEntry>(StorageKeys.SELECTED_LANGUAGE)) ?? defaultLanguage;

/**
 * Puts a language in force: the given one, else the stored one; `isInitial` takes the phone's own.
 * A change between right to left and left to right restarts the application.
 */
export const doneCodeSelection =
  (language?: LanguageEntry, isInitial = false): AppThunk<Promise<true>> =>
  async (dispatch) => {
    const entry = isInitial ? await setLanguage() : (language ?? (await storedLanguage()));
    await keyValueStorage.set(StorageKeys.SELECTED_LANGUAGE, JSON.stringify(entry));
    await setLanguageForTimeFunctions(entry.timeLocaleCode);
    await localeStrings.setLocale(entry.localeCode);
    dispatch(doneLanguageCode(entry));
    const direction = await checkLanguageDirection();
    await setDeviceLocalisation();
    await settleLayoutDirection(entry.localeCode, !isInitial && direction === 'false');
    return true;
  };
