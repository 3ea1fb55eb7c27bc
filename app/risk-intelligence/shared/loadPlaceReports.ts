import { Constants } from '../../core/config/Constants';
import { expectNews } from '../../core/known/knownReducer';
import { learn } from '../../core/known/learn';
import { dataOrNone } from '../../core/network/judgeReply';
import { getSearchString } from '../../core/places/getSearchString';
import { PlaceTypes } from '../../core/places/PlaceTypes';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { getDistance, type LngLat } from '../../core/utils/geodesy';
import { cityNameToIataCodeMap } from '../reports/cityNameToIataCodeMap.data';
import { countryCodes } from '../reports/countryCodes.data';
import { getRecentEvents } from '../reports/getRecentEvents';
import type { SelectedPlace } from '../types';
import { chooseService } from './chooseService';
import { setEventsLoader } from './eventsRIReducer';
import { levelOfCity } from './RiskLevelIdNameMap';
import {
  addCityReport,
  addCountryGeometries,
  addCountryReport,
  addCountrySummary,
  addCovidCountries,
  addSelectedCountry,
  setloading,
  setLoadingCovidCard,
} from './riskLineReducer';
import type { CityReport, CountryReport, ReportGeometry } from './riskReports.types';

const mapIso2ToIso3 = (code = ''): string | undefined => countryCodes[code.toLowerCase()];

/** No city reaches so far, in kilometres. */
const cityReach = 100;

/** Towns share their names: whoever looks for a small one doesn't want to read of the large one at the other end of the country. */
const isOfOtherCity = ({ latitude, longitude }: CityReport, centerPoint?: LngLat): boolean => {
  if (!centerPoint || !latitude || !longitude) return false;
  const [east, north] = centerPoint;
  const described = { latitude: Number(latitude), longitude: Number(longitude) };
  return getDistance({ latitude: north, longitude: east }, described, 'km') > cityReach;
};

/**
 * First by the city's code, then by its place, then by the code that the first word of its name has. A region often has the
 * name of a city elsewhere: its place alone counts.
 */
const findCityReport = async (place: SelectedPlace): Promise<CityReport | null | undefined> => {
  const { name = '', centerPoint } = place;
  const service = await chooseService();
  const iso3 = mapIso2ToIso3(place.code);
  const isRegion = place.type === PlaceTypes.Region;
  const [code, otherCode] = [0, 1].map((attempts) => {
    const [city = ''] = getSearchString(name, attempts).split(',');
    return Object.hasOwn(cityNameToIataCodeMap, city) ? cityNameToIataCodeMap[city] : undefined;
  });
  const askFor = (iata?: string) =>
    iso3 && iata && !isRegion ? [() => service.getCityReportUsingIATA(iso3, iata)] : [];
  const requests = [
    ...askFor(code),
    ...(centerPoint ? [() => service.getCityReportUsingCoordinates(centerPoint)] : []),
    ...askFor(otherCode === code ? undefined : otherCode),
  ];
  let found: CityReport | null | undefined = null;
  for (const request of requests) {
    const report = dataOrNone(await request());
    if (report && !isOfOtherCity(report, centerPoint)) return report;
    // There is none only when every request was answered so.
    if (report === undefined) found = undefined;
  }
  return found;
};

const isCountry = ({ type }: SelectedPlace): boolean => !type || type === PlaceTypes.Country;

const findCountryReport = async ({ code }: SelectedPlace): Promise<CountryReport | null | undefined> => {
  const iso3 = mapIso2ToIso3(code);
  return iso3 ? dataOrNone(await (await chooseService()).getCountryReport(iso3)) : null;
};

/** How high the risk of a place is today. Null where there is no report, nothing without an answer. */
export const findRiskLevel = async (place: SelectedPlace): Promise<string | null | undefined> => {
  if (isCountry(place)) {
    const report = await findCountryReport(place);
    return report && (report.summary?.risk_level ?? null);
  }
  const report = await findCityReport(place);
  return report && (levelOfCity(report) ?? null);
};

interface Wanted {
  place: SelectedPlace;
  /** The person hasn't selected another place since. */
  isWanted: () => boolean;
}

/** Gives the outline on the map the colour of the place's risk, once it is drawn. */
const rateOutline =
  (
    { place, isWanted }: Wanted,
    { risk_level: riskLevel, geometries }: Pick<CountryReport, 'risk_level' | 'geometries'>,
    outline?: Promise<unknown>,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await outline;
    if (!isWanted() || !riskLevel) return;
    const { geometry, properties } =
      getState().riskLineReducer.geometries.polygon?.[Constants.COUNTRY_POLYGON] ?? {};
    const { centerPoint, zoomLevel } = properties ?? {};
    // A town without a border has a pin, which has no colour. Without an outline the whole country would be drawn.
    if (!isCountry(place) && !geometry) return;
    const known = geometry
      ? [{ name: geometry.type, coordinates: geometry.coordinates } as ReportGeometry]
      : [];
    const rated = { code: place.code ?? '', riskLevel, geometries: geometries?.length ? geometries : known };
    const searchData = centerPoint && zoomLevel && { type: place.type ?? '', centerPoint, zoomLevel };
    await dispatch(addCountryGeometries({ ...rated, ...(searchData && { searchData }) }));
  };

/** Puts a part of what is known of a place into its slice. Returns whether the service has answered. */
type PartOfReport = (wanted: Wanted) => AppThunk<Promise<boolean>>;

const loadCountry: PartOfReport = (wanted) => async (dispatch) => {
  const report = await findCountryReport(wanted.place);
  if (report && wanted.isWanted()) {
    dispatch(addCountryReport(report.chapters ?? []));
    dispatch(addCountrySummary(report.summary ?? {}));
    await attempt('REPORTS: outline', () => dispatch(rateOutline(wanted, report)));
  }
  return report !== undefined;
};

const loadCity =
  (outline?: Promise<unknown>): PartOfReport =>
  (wanted) =>
  async (dispatch) => {
    const report = await findCityReport(wanted.place);
    if (report && wanted.isWanted()) {
      dispatch(addCityReport(report));
      const rated = { risk_level: levelOfCity(report) };
      void attempt('REPORTS: outline', () => dispatch(rateOutline(wanted, rated, outline)));
    }
    return report !== undefined;
  };

const loadCovid: PartOfReport =
  ({ place, isWanted }) =>
  async (dispatch) => {
    const iso3 = mapIso2ToIso3(place.code);
    const report = iso3 ? dataOrNone(await (await chooseService()).getCovidReport(iso3)) : null;
    if (report && isWanted()) dispatch(addCovidCountries(report));
    return report !== undefined;
  };

type PlaceLoad = 'placeReport' | 'covidReport' | 'recentEvents';

const loaders = {
  placeReport: setloading,
  covidReport: setLoadingCovidCard,
  recentEvents: setEventsLoader,
} satisfies Record<PlaceLoad, unknown>;

/** Nothing that loads appears once another place is selected. */
const learnOfPlace =
  (name: PlaceLoad, load: PartOfReport): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const place = getState().riskLineReducer.selectedCountry;
    const isWanted = () => getState().riskLineReducer.selectedCountry === place;
    const ask = async (): Promise<boolean> => {
      if (!place || !isWanted()) return true;
      dispatch(loaders[name](true));
      const hasAnswered = await dispatch(load({ place, isWanted })).catch(() => false);
      if (isWanted()) dispatch(loaders[name](false));
      return hasAnswered;
    };
    return dispatch(learn(name, ask));
  };

/** Pass what draws the place, so that the colour of its risk comes after it. */
export const loadReport = (outline?: Promise<unknown>): AppThunk<Promise<boolean>> =>
  learnOfPlace('placeReport', (wanted) =>
    (isCountry(wanted.place) ? loadCountry : loadCity(outline))(wanted),
  );

export const loadCovidReport = (): AppThunk<Promise<boolean>> => learnOfPlace('covidReport', loadCovid);

export const loadRecentEvents = (): AppThunk<Promise<boolean>> =>
  learnOfPlace('recentEvents', getRecentEvents);

/** Nobody knows anything yet of a place that has just been picked. */
export const selectPlace =
  (place: SelectedPlace): AppThunk =>
  (dispatch) => {
    dispatch(addSelectedCountry(place));
    (Object.keys(loaders) as PlaceLoad[]).forEach((name) => dispatch(expectNews(name)));
  };

/** Loads all that the service reports on the selected place. Each part comes, or fails, by itself. */
export const loadPlaceReports =
  (outline?: Promise<unknown>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const place = getState().riskLineReducer.selectedCountry;
    if (!place || place.type === PlaceTypes.Poi) return;
    const ofCountry = isCountry(place) ? [loadCovidReport(), loadRecentEvents()] : [];
    await Promise.all([loadReport(outline), ...ofCountry].map((load) => dispatch(load)));
  };
