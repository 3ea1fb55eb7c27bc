import { Constants } from '../core/config/Constants';
import { createReducer, makeActionCreator, payloadInto } from '../core/store/createReducer';
import type { LanguageEntry } from './types';

export interface LanguageCodeState {
  languageCodes: readonly LanguageEntry[];
  /** The language in force. */
  selectedLanguage: LanguageEntry;
  /** The picker's search text. */
  searchQuery: string;
  /** The picker's choice until it is saved. */
  languageToSelect?: LanguageEntry;
}

export const defaultLanguage: LanguageEntry = {
  name: Constants.DEFAULT_LANGUAGE,
  code: Constants.DEFAULT_COUNTRY_CODE,
  localeCode: Constants.DEFAULT_LOCALE_CODE,
};

const initialState: LanguageCodeState = {
  languageCodes: [],
  selectedLanguage: defaultLanguage,
  searchQuery: '',
  languageToSelect: undefined,
};

type Entry = [payload: LanguageEntry];

export const loadLanguageCodes = makeActionCreator<[payload: readonly LanguageEntry[]]>(
  'LOAD_LANGUAGE_CODES',
  'payload',
);
export const searchLanguageCode = makeActionCreator<[payload: string]>('SEARCH_LANGUAGE_CODE', 'payload');
export const selectLanguageCode = makeActionCreator<Entry>('SELECT_LANGUAGE_CODE', 'payload');
export const doneLanguageCode = makeActionCreator<Entry>('DONE_LANGUAGE_CODE', 'payload');

const into = payloadInto<LanguageCodeState>();

export const languageCodeReducer = createReducer(initialState, {
  LOAD_LANGUAGE_CODES: into('languageCodes'),
  SEARCH_LANGUAGE_CODE: into('searchQuery'),
  SELECT_LANGUAGE_CODE: into('languageToSelect'),
  DONE_LANGUAGE_CODE: into('selectedLanguage'),
});
