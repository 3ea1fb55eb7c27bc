import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { LocationSearchResult, PolygonData } from '../../dashboard/types';
import type { PlaceGeometry, RiskRow, SelectedPlace } from '../types';
import type { CityReport, CountrySummary, CovidReport, ReportChapter } from './riskReports.types';

export interface RiskLineState {
  /** The provider's collections, as received. */
  countries: unknown[];
  riskLevels: unknown[];
  categories: unknown[];
  /** What the map draws for the searched place; empty without one. */
  geometries: Partial<PolygonData>;
  countryReport: ReportChapter[] | null;
  countrySummary: CountrySummary;
  selectedCountry: SelectedPlace | null;
  isloading: boolean;
  covidReport: CovidReport;
  cityReport: CityReport;
  isLoadingCovidCard: boolean;
  /** The opened row; an empty list before the first one. */
  cityRisksData: RiskRow | [];
}

const noReports = { countryReport: null, countrySummary: {}, covidReport: {}, cityReport: {} };

const initialState: RiskLineState = {
  countries: [],
  riskLevels: [],
  categories: [],
  geometries: {},
  ...noReports,
  selectedCountry: null,
  isloading: false,
  isLoadingCovidCard: false,
  cityRisksData: [],
};

export const ADD_COUNTRIES = 'ADD_COUNTRIES';
export const CLEAR_COUNTRIES = 'CLEAR_COUNTRIES';
export const ADD_RISK_LEVEL = 'ADD_RISK_LEVEL';
export const CLEAR_RISK_LEVEL = 'CLEAR_RISK_LEVEL';
export const ADD_CATEGORIES = 'ADD_CATEGORIES';
export const CLEAR_CATEGORIES = 'CLEAR_CATEGORIES';
export const ADD_COUNTRY_REPORT = 'ADD_COUNTRY_REPORT';
export const CLEAR_COUNTRY_REPORT = 'CLEAR_COUNTRY_REPORT';
export const ADD_COUNTRY_SUMMARY = 'ADD_COUNTRY_SUMMARY';
export const CLEAR_COUNTRY_SUMMARY = 'CLEAR_COUNTRY_SUMMARY';
export const ADD_COUNTRY_GEOMETRIES = 'ADD_COUNTRY_GEOMETRIES';
export const ADD_PLACE_MARKER = 'ADD_PLACE_MARKER';
export const REMOVE_LOCATION_GEOMETRIES = 'REMOVE_LOCATION_GEOMETRIES';
export const ADD_SELECTED_COUNTRY = 'ADD_SELECTED_COUNTRY';
export const CLEAR_SELECTED_COUNTRY = 'CLEAR_SELECTED_COUNTRY';
/** The contact profile answers this type too. */
export const SET_LOADING = 'SET_LOADING';
export const ADD_COVID_COUNTRIES = 'ADD_COVID_COUNTRIES';
export const CLEAR_COVID_COUNTRIES = 'CLEAR_COVID_COUNTRIES';
export const ADD_CITY_REPORT = 'ADD_CITY_REPORT';
export const CLEAR_CITY_REPORT = 'CLEAR_CITY_REPORT';
export const SET_LOADING_COVID_CARD = 'SET_LOADING_COVID_CARD';
export const ADD_CITY_RISKS_DATA = 'ADD_CITY_RISKS_DATA';

const withPayload = <Payload>(type: string) => makeActionCreator<[payload: Payload]>(type, 'payload');

export const addCountries = withPayload<unknown[]>(ADD_COUNTRIES);
export const clearCountries = makeActionCreator(CLEAR_COUNTRIES);
export const addRiskLevel = withPayload<unknown[]>(ADD_RISK_LEVEL);
export const clearRiskLevel = makeActionCreator(CLEAR_RISK_LEVEL);
export const addCategories = withPayload<unknown[]>(ADD_CATEGORIES);
export const clearCategories = makeActionCreator(CLEAR_CATEGORIES);
export const addCountryReport = withPayload<ReportChapter[]>(ADD_COUNTRY_REPORT);
export const clearCountryReport = makeActionCreator(CLEAR_COUNTRY_REPORT);
export const addCountrySummary = withPayload<CountrySummary>(ADD_COUNTRY_SUMMARY);
export const clearCountrySummary = makeActionCreator(CLEAR_COUNTRY_SUMMARY);
/** These two take a place; on its way to the slice a middleware turns it into map features. */
export const addCountryGeometries = withPayload<PlaceGeometry>(ADD_COUNTRY_GEOMETRIES);
export const addPlaceMarker =
  withPayload<Pick<LocationSearchResult, 'name' | 'type' | 'centerPoint'>>(ADD_PLACE_MARKER);
export const removeLocationGeometries = makeActionCreator(REMOVE_LOCATION_GEOMETRIES);
export const addSelectedCountry = withPayload<SelectedPlace>(ADD_SELECTED_COUNTRY);
export const clearSelectedCountry = makeActionCreator(CLEAR_SELECTED_COUNTRY);
export const setloading = withPayload<boolean>(SET_LOADING);
export const addCovidCountries = withPayload<CovidReport>(ADD_COVID_COUNTRIES);
export const clearCovidCountries = makeActionCreator(CLEAR_COVID_COUNTRIES);
export const addCityReport = withPayload<CityReport>(ADD_CITY_REPORT);
export const clearCityReport = makeActionCreator(CLEAR_CITY_REPORT);
export const setLoadingCovidCard = withPayload<boolean>(SET_LOADING_COVID_CARD);
export const addCityRisksData = withPayload<RiskRow>(ADD_CITY_RISKS_DATA);

const into = payloadInto<RiskLineState>();

type ListField = 'countries' | 'riskLevels' | 'categories' | 'countryReport';

/** Anything but a list fails here, and the loader that dispatched it takes the field back. */
const copyInto =
  (field: ListField) =>
  (state: RiskLineState, { payload }: { payload: unknown[] }): RiskLineState => ({
    ...state,
    [field]: [...payload],
  });

const reset =
  (field: keyof RiskLineState) =>
  (state: RiskLineState): RiskLineState => ({ ...state, [field]: initialState[field] });

export const riskLineReducer = createReducer(initialState, {
  [ADD_COUNTRIES]: copyInto('countries'),
  [CLEAR_COUNTRIES]: reset('countries'),
  [ADD_RISK_LEVEL]: copyInto('riskLevels'),
  [CLEAR_RISK_LEVEL]: reset('riskLevels'),
  [ADD_CATEGORIES]: copyInto('categories'),
  [CLEAR_CATEGORIES]: reset('categories'),
  [ADD_COUNTRY_REPORT]: copyInto('countryReport'),
  [CLEAR_COUNTRY_REPORT]: reset('countryReport'),
  [ADD_COUNTRY_SUMMARY]: into('countrySummary'),
  [CLEAR_COUNTRY_SUMMARY]: reset('countrySummary'),
  [ADD_COUNTRY_GEOMETRIES]: into('geometries'),
  [ADD_PLACE_MARKER]: into('geometries'),
  [REMOVE_LOCATION_GEOMETRIES]: reset('geometries'),
  // The former place's reports must not stand under the name of the new one.
  [ADD_SELECTED_COUNTRY]: (state, { payload }: { payload: SelectedPlace }) => ({
    ...state,
    ...noReports,
    selectedCountry: payload,
  }),
  [CLEAR_SELECTED_COUNTRY]: reset('selectedCountry'),
  [SET_LOADING]: into('isloading'),
  [ADD_COVID_COUNTRIES]: into('covidReport'),
  [CLEAR_COVID_COUNTRIES]: reset('covidReport'),
  [ADD_CITY_REPORT]: into('cityReport'),
  [CLEAR_CITY_REPORT]: reset('cityReport'),
  [SET_LOADING_COVID_CARD]: into('isLoadingCovidCard'),
  [ADD_CITY_RISKS_DATA]: into('cityRisksData'),
});
