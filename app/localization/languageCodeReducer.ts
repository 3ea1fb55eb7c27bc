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

export interface LanguageCodeActions {
  LOAD_LANGUAGE_CODES: { payload: readonly LanguageEntry[] };
  SEARCH_LANGUAGE_CODE: { payload: string };
  SELECT_LANGUAGE_CODE: { payload: LanguageEntry };
  DONE_LANGUAGE_CODE: { payload: LanguageEntry };
}

const action = makeActionCreator<LanguageCodeActions>();

export const loadLanguageCodes = action('LOAD_LANGUAGE_CODES', 'payload');
export const searchLanguageCode = action('SEARCH_LANGUAGE_CODE', 'payload');
export const selectLanguageCode = action('SELECT_LANGUAGE_CODE', 'payload');
export const doneLanguageCode = action('DONE_LANGUAGE_CODE', 'payload');

const into = payloadInto<LanguageCodeState>();

export const languageCodeReducer = createReducer<LanguageCodeState, LanguageCodeActions>(initialState)({
  LOAD_LANGUAGE_CODES: into('languageCodes'),
  SEARCH_LANGUAGE_CODE: into('searchQuery'),
  SELECT_LANGUAGE_CODE: into('languageToSelect'),
  DONE_LANGUAGE_CODE: into('selectedLanguage'),
});
