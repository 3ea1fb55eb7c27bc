import { StorageKeys } from '../../core/config/StorageKeys';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { setLanguage } from '../../localization/setLanguage';
import type { LanguageEntry } from '../../localization/types';

/** The start-up settles the language only later; until then the first screens would be in English. */
export const loadTexts = async (): Promise<void> => {
  try {
    const stored = await readStoredJson<LanguageEntry>(StorageKeys.SELECTED_LANGUAGE);
    const { localeCode } = stored ?? (await setLanguage());
    await localeStrings.setLocale(localeCode);
  } catch {
    log('LOGIN', 'the texts of the language are missing');
  }
};
