import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { RawRecord } from '../../core/utils/readRecord';
import type { LocationSearchResult, PolygonData } from '../../map/types';
import type { PlaceGeometry, RiskRow, SelectedPlace } from '../types';
import type { CityReport, CountrySummary, CovidReport, ReportChapter } from './riskReports.types';

export interface RiskLineState {
  /** What the provider sorts its reports by, as it sends it. */
  countries: readonly RawRecord[];
  riskLevels: readonly RawRecord[];
  categories: readonly RawRecord[];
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
/** Loads of a place that is no longer selected end without a word. */
const noLoads = { isloading: false, isLoadingCovidCard: false };

const initialState: RiskLineState = {
  countries: [],
  riskLevels: [],
  categories: [],
  geometries: {},
  ...noReports,
  ...noLoads,
  selectedCountry: null,
  cityRisksData: [],
};

export interface RiskLineActions {
  ADD_COUNTRIES: { payload: readonly RawRecord[] };
  ADD_RISK_LEVEL: { payload: readonly RawRecord[] };
  ADD_CATEGORIES: { payload: readonly RawRecord[] };
  ADD_COUNTRY_REPORT: { payload: ReportChapter[] };
  ADD_COUNTRY_SUMMARY: { payload: CountrySummary };
  ADD_COUNTRY_GEOMETRIES: { payload: PlaceGeometry };
  ADD_PLACE_MARKER: { payload: Pick<LocationSearchResult, 'name' | 'type' | 'centerPoint'> };
  REMOVE_LOCATION_GEOMETRIES: object;
  ADD_SELECTED_COUNTRY: { payload: SelectedPlace };
  CLEAR_SELECTED_COUNTRY: object;
  /** The contact profile handles this type, too. */
  SET_LOADING: { payload: boolean };
  ADD_COVID_COUNTRIES: { payload: CovidReport };
  CLEAR_COVID_COUNTRIES: object;
  ADD_CITY_REPORT: { payload: CityReport };
  SET_LOADING_COVID_CARD: { payload: boolean };
  ADD_CITY_RISKS_DATA: { payload: RiskRow };
}

const action = makeActionCreator<RiskLineActions>();

export const addCountries = action('ADD_COUNTRIES', 'payload');
export const addRiskLevel = action('ADD_RISK_LEVEL', 'payload');
export const addCategories = action('ADD_CATEGORIES', 'payload');
export const addCountryReport = action('ADD_COUNTRY_REPORT', 'payload');
export const addCountrySummary = action('ADD_COUNTRY_SUMMARY', 'payload');
/** These two take a place; on its way to the slice a middleware turns it into map features. */
export const addCountryGeometries = action('ADD_COUNTRY_GEOMETRIES', 'payload');
export const addPlaceMarker = action('ADD_PLACE_MARKER', 'payload');
export const removeLocationGeometries = action('REMOVE_LOCATION_GEOMETRIES');
export const addSelectedCountry = action('ADD_SELECTED_COUNTRY', 'payload');
export const clearSelectedCountry = action('CLEAR_SELECTED_COUNTRY');
export const setloading = action('SET_LOADING', 'payload');
export const addCovidCountries = action('ADD_COVID_COUNTRIES', 'payload');
export const clearCovidCountries = action('CLEAR_COVID_COUNTRIES');
export const addCityReport = action('ADD_CITY_REPORT', 'payload');
export const setLoadingCovidCard = action('SET_LOADING_COVID_CARD', 'payload');
export const addCityRisksData = action('ADD_CITY_RISKS_DATA', 'payload');

const into = payloadInto<RiskLineState>();

const reset =
  (field: keyof RiskLineState) =>
  (state: RiskLineState): RiskLineState => ({ ...state, [field]: initialState[field] });

/** What arrives: a middleware has turned the place into map features. */
interface Arriving extends Omit<RiskLineActions, 'ADD_COUNTRY_GEOMETRIES' | 'ADD_PLACE_MARKER'> {
  ADD_COUNTRY_GEOMETRIES: { payload: RiskLineState['geometries'] };
  ADD_PLACE_MARKER: { payload: RiskLineState['geometries'] };
}

export const riskLineReducer = createReducer<RiskLineState, Arriving>(initialState)({
  ADD_COUNTRIES: (state, { payload }) => ({ ...state, countries: [...payload] }),
  ADD_RISK_LEVEL: (state, { payload }) => ({ ...state, riskLevels: [...payload] }),
  ADD_CATEGORIES: (state, { payload }) => ({ ...state, categories: [...payload] }),
  ADD_COUNTRY_REPORT: (state, { payload }) => ({ ...state, countryReport: [...payload] }),
  ADD_COUNTRY_SUMMARY: into('countrySummary'),
  ADD_COUNTRY_GEOMETRIES: into('geometries'),
  ADD_PLACE_MARKER: into('geometries'),
  REMOVE_LOCATION_GEOMETRIES: reset('geometries'),
  // The former place's reports must not stand under the name of the new one.
  ADD_SELECTED_COUNTRY: (state, { payload }) => ({
    ...state,
    ...noReports,
    ...noLoads,
    selectedCountry: payload,
  }),
  CLEAR_SELECTED_COUNTRY: (state) => ({ ...state, ...noLoads, selectedCountry: null }),
  SET_LOADING: into('isloading'),
  ADD_COVID_COUNTRIES: into('covidReport'),
  CLEAR_COVID_COUNTRIES: reset('covidReport'),
  ADD_CITY_REPORT: into('cityReport'),
  SET_LOADING_COVID_CARD: into('isLoadingCovidCard'),
  ADD_CITY_RISKS_DATA: into('cityRisksData'),
});
