import { Constants } from '../core/config/Constants';
import { languageList } from './languageList';
import type { LanguageEntry } from './types';

/** The locale that the portal's pages understand. */
export const getLocateCode = ({ webLocaleCode }: LanguageEntry): string =>
  languageList.some((entry) => entry.webLocaleCode === webLocaleCode) && webLocaleCode
    ? webLocaleCode
    : Constants.DEFAULT_LOCALE_CODE;
