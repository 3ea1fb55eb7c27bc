/*
 * Holds the state behind the dial-code picker: the loaded countries, the search text, the marked
 * row and the confirmed country. Marking a row touches `codeToSelect` alone, and only
 * DONE_COUNTRY_CODE changes the confirmed pair, so leaving the picker without confirming keeps the
 * old country.
 */
import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import { phoneCountry } from '../../core/utils/readPhoneNumber';
import type { DialCodeEntry } from '../types';

/** Just the ISO code at the start, a country of the list while the picker is open. */
export type CountryChoice = string | Pick<DialCodeEntry, 'code' | 'dial_code'>;

export interface CountryCodeState {
  /** Empty record until the first load. */
  countryCodes: DialCodeEntry[] | Record<string, never>;
  selectedCode: string;
  dialCode: string;
  searchQuery: string;
  /** The marked row, until it is confirmed. */
  codeToSelect: CountryChoice;
}

/**
 * Being a function, it leaves the moment of reading the phone's country to `createReducer`. The
 * marked and the confirmed code start out equal.
 */
const initialState = (): CountryCodeState => {
  const { code, dialCode } = phoneCountry();
  return { countryCodes: {}, selectedCode: code, dialCode, searchQuery: '', codeToSelect: code };
};

export interface CountryCodeActions {
  LOAD_COUNTRY_CODES: { payload: DialCodeEntry[] };
  SEARCH_COUNTRY_CODE: { payload: string };
  SELECT_COUNTRY_CODE: { payload: CountryChoice };
  DONE_COUNTRY_CODE: { code: string; dialCode: string };
}

const action = makeActionCreator<CountryCodeActions>();

export const loadCountryCodes = action('LOAD_COUNTRY_CODES', 'payload');
export const searchCountryCode = action('SEARCH_COUNTRY_CODE', 'payload');
export const selectCountryCode = action('SELECT_COUNTRY_CODE', 'payload');
export const doneCountryCode = action('DONE_COUNTRY_CODE', 'code', 'dialCode');

const into = payloadInto<CountryCodeState>();

export const countryCodeReducer = createReducer<CountryCodeState, CountryCodeActions>(initialState)({
  LOAD_COUNTRY_CODES: into('countryCodes'),
  SEARCH_COUNTRY_CODE: into('searchQuery'),
  SELECT_COUNTRY_CODE: into('codeToSelect'),
  // The pair comes from the action, not from `codeToSelect`, so the caller has to pass the code
  // and the dial code of the same country. The mark and the search text stay as they are.
  DONE_COUNTRY_CODE: (state, { code, dialCode }) => ({
    ...state,
    selectedCode: code,
    dialCode,
  }),
});
