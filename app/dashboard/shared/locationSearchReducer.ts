/*
 * Holds what the location search shows and remembers: the text, the results, the recent searches
 * and the places of interest. Each action replaces one field whole and leaves the rest, so callers
 * must send complete values. Nothing is filtered or fetched here.
 */
import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { PlaceOfInterest } from '../../risk-intelligence/types';
import type { LocationSearchResult } from '../types';

export interface LocationSearchState {
  /**
   * The results on offer; submitting the search field reads them to find a lone match.
   */
  filteredCountries: LocationSearchResult[];
  searchString: string;
  /**
   * Switches the sheet between the results and the saved places; `isLocationSearchOpen` is a
   * separate flag.
   */
  showResultList: boolean;
  /** Newest first, at most three. */
  recentSearches: LocationSearchResult[];
  placesOfInterest: PlaceOfInterest[];
  isLocationSearchOpen: boolean;
}

const initialState: LocationSearchState = {
  filteredCountries: [],
  searchString: '',
  showResultList: false,
  recentSearches: [],
  placesOfInterest: [],
  isLocationSearchOpen: false,
};

export const FILTER_LOCATION_SEARCH_RESULTS = 'FILTER_LOCATION_SEARCH_RESULTS';
export const FILTER_LOCATION_SEARCH_STRING = 'FILTER_LOCATION_SEARCH_STRING';
/** Opens the list as well: the payload says which. */
export const CLOSE_SEARCH_LIST = 'CLOSE_SEARCH_LIST';
/**
 * The payload takes the place of the whole history, so the order and the limit of three must be
 * settled before it is sent.
 */
export const UPDATE_RECENT_SEARCH_HISTORY = 'UPDATE_RECENT_SEARCH_HISTORY';
export const UPDATE_PLACES_OF_INTEREST_LIST = 'UPDATE_PLACES_OF_INTEREST_LIST';
export const SET_LOCATION_SEARCH = 'SET_LOCATION_SEARCH';

export const filterLocationSearchResults = makeActionCreator<[results: LocationSearchResult[]]>(
  FILTER_LOCATION_SEARCH_RESULTS,
  'payload',
);
export const filterLocationSearchString = makeActionCreator<[text: string]>(
  FILTER_LOCATION_SEARCH_STRING,
  'payload',
);
export const shouldOpenSearchList = makeActionCreator<[isOpen: boolean]>(CLOSE_SEARCH_LIST, 'payload');
export const updateRecentSearchesList = makeActionCreator<[searches: LocationSearchResult[]]>(
  UPDATE_RECENT_SEARCH_HISTORY,
  'payload',
);
export const updatePlacesOfInterestList = makeActionCreator<[places: PlaceOfInterest[]]>(
  UPDATE_PLACES_OF_INTEREST_LIST,
  'payload',
);
export const setLocationSearch = makeActionCreator<[isOpen: boolean]>(SET_LOCATION_SEARCH, 'payload');

const into = payloadInto<LocationSearchState>();

export const locationSearchReducer = createReducer(initialState, {
  // Copies the list, so a caller that later changes its own array doesn't change the state.
  [FILTER_LOCATION_SEARCH_RESULTS]: (state, { payload }: { payload: LocationSearchResult[] }) => ({
    ...state,
    filteredCountries: [...payload],
  }),
  [FILTER_LOCATION_SEARCH_STRING]: into('searchString'),
  [CLOSE_SEARCH_LIST]: into('showResultList'),
  [UPDATE_RECENT_SEARCH_HISTORY]: into('recentSearches'),
  [UPDATE_PLACES_OF_INTEREST_LIST]: into('placesOfInterest'),
  [SET_LOCATION_SEARCH]: into('isLocationSearchOpen'),
});
