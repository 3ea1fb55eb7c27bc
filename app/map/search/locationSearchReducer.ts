import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { LocationSearchResult, PlaceOfInterest } from '../types';

export interface LocationSearchState {
  filteredCountries: LocationSearchResult[];
  searchString: string;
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

export interface LocationSearchActions {
  FILTER_LOCATION_SEARCH_RESULTS: { payload: LocationSearchResult[] };
  FILTER_LOCATION_SEARCH_STRING: { payload: string };
  /** Opens the list as well: the payload says which. */
  CLOSE_SEARCH_LIST: { payload: boolean };
  UPDATE_RECENT_SEARCH_HISTORY: { payload: LocationSearchResult[] };
  UPDATE_PLACES_OF_INTEREST_LIST: { payload: PlaceOfInterest[] };
  SET_LOCATION_SEARCH: { payload: boolean };
}

const action = makeActionCreator<LocationSearchActions>();

export const filterLocationSearchResults = action('FILTER_LOCATION_SEARCH_RESULTS', 'payload');
export const filterLocationSearchString = action('FILTER_LOCATION_SEARCH_STRING', 'payload');
export const shouldOpenSearchList = action('CLOSE_SEARCH_LIST', 'payload');
export const updateRecentSearchesList = action('UPDATE_RECENT_SEARCH_HISTORY', 'payload');
export const updatePlacesOfInterestList = action('UPDATE_PLACES_OF_INTEREST_LIST', 'payload');
export const setLocationSearch = action('SET_LOCATION_SEARCH', 'payload');

const into = payloadInto<LocationSearchState>();

export const locationSearchReducer = createReducer<LocationSearchState, LocationSearchActions>(initialState)({
  FILTER_LOCATION_SEARCH_RESULTS: (state, { payload }) => ({
    ...state,
    filteredCountries: [...payload],
  }),
  FILTER_LOCATION_SEARCH_STRING: into('searchString'),
  CLOSE_SEARCH_LIST: into('showResultList'),
  UPDATE_RECENT_SEARCH_HISTORY: into('recentSearches'),
  UPDATE_PLACES_OF_INTEREST_LIST: into('placesOfInterest'),
  SET_LOCATION_SEARCH: into('isLocationSearchOpen'),
});
