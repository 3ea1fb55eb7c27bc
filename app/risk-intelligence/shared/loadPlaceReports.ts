import { Constants } from '../../core/config/Constants';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { getSearchString } from '../../core/places/getSearchString';
import { PlaceTypes } from '../../core/places/PlaceTypes';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { withoutNulls } from '../../core/utils/readRecord';
import { withTimeout } from '../../core/utils/withTimeout';
import { cityNameToIataCodeMap } from '../reports/cityNameToIataCodeMap.data';
import { countryCodes } from '../reports/countryCodes.data';
import { getRecentEvents } from '../reports/getRecentEvents';
import type { SelectedPlace } from '../types';
import { chooseService } from './chooseService';
import { levelOfCity } from './RiskLevelIdNameMap';
import {
  addCityReport,
  addCountryGeometries,
  addCountryReport,
  addCountrySummary,
  addCovidCountries,
  setCovidFailed,
  setloading,
  setLoadingCovidCard,
  setReportFailed,
} from './riskLineReducer';
import type { CityReport, CountryReport, ReportGeometry } from './riskReports.types';

type Reply<Report> = Promise<ApiResult<Report> | undefined>;

/** Nothing when the service has no such report. It fails when the service has not answered. */
const readReport = async <Report>(request: Reply<Report>): Promise<Report | undefined> => {
  const reply = await request;
  if (reply?.status === HttpStatusCode.NOT_FOUND) return undefined;
  if (!reply?.data) throw new Error('No report came');
  return withoutNulls(reply.data);
};

const mapIso2ToIso3 = (code = ''): string | undefined => countryCodes[code.toLowerCase()];

/** First by the city's code, then by its place, then by the code that the first word of its name has. */
const findCityReport = async (place: SelectedPlace): Promise<CityReport | undefined> => {
  const { name = '', centerPoint } = place;
  const service = await chooseService();
  const iso3 = mapIso2ToIso3(place.code);
  const [code, otherCode] = [0, 1].map((attempts) => {
    const [city = ''] = getSearchString(name, attempts).split(',');
    return Object.hasOwn(cityNameToIataCodeMap, city) ? cityNameToIataCodeMap[city] : undefined;
  });
  const askFor = (iata?: string) => (iso3 && iata ? [() => service.getCityReportUsingIATA(iso3, iata)] : []);
  const requests = [
    ...askFor(code),
    ...(centerPoint ? [() => service.getCityReportUsingCoordinates(centerPoint)] : []),
    ...askFor(otherCode === code ? undefined : otherCode),
  ];
  let failure: unknown;
  for (const request of requests) {
    try {
      const report = await readReport(request());
      if (report) return report;
    } catch (error) {
      failure = error;
    }
  }
  if (failure) throw failure;
  return undefined;
};

const isCountry = ({ type }: SelectedPlace): boolean => !type || type === PlaceTypes.Country;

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

const loadCountry =
  (wanted: Wanted, outline?: Promise<unknown>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const iso3 = mapIso2ToIso3(wanted.place.code);
    const report = iso3 && (await readReport((await chooseService()).getCountryReport(iso3)));
    if (!report || !wanted.isWanted()) return;
    dispatch(addCountryReport(report.chapters ?? []));
    dispatch(addCountrySummary(report.summary ?? {}));
    void attempt('REPORTS: outline', () => dispatch(rateOutline(wanted, report, outline)));
  };

const loadCovid =
  ({ place, isWanted }: Wanted): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const iso3 = mapIso2ToIso3(place.code);
    const report = iso3 && (await readReport((await chooseService()).getCovidReport(iso3)));
    if (report && isWanted()) dispatch(addCovidCountries(report));
  };

const loadCity =
  (wanted: Wanted, outline?: Promise<unknown>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const report = await findCityReport(wanted.place);
    if (!report || !wanted.isWanted()) return;
    dispatch(addCityReport(report));
    const rated = { risk_level: levelOfCity(report) };
    void attempt('REPORTS: outline', () => dispatch(rateOutline(wanted, rated, outline)));
  };

/** Nobody looks at a spinner for longer than a while. What comes later is shown all the same. */
const withSpinner =
  (
    setFlag: typeof setloading | typeof setLoadingCovidCard,
    setFailed: typeof setReportFailed | typeof setCovidFailed,
    load: (wanted: Wanted) => AppThunk<Promise<void>>,
  ) =>
  (wanted: Wanted): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setFailed(false));
    dispatch(setFlag(true));
    const isLoaded = await attempt('REPORTS', () =>
      withTimeout(dispatch(load(wanted)), Constants.RI_REPORTS_API_TIMEOUT),
    );
    if (!wanted.isWanted()) return;
    dispatch(setFlag(false));
    dispatch(setFailed(!isLoaded));
  };

/** Nothing that loads appears once another place is selected. */
const forSelectedPlace =
  (load: (wanted: Wanted) => AppThunk<Promise<void>>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const place = getState().riskLineReducer.selectedCountry;
    const isWanted = () => getState().riskLineReducer.selectedCountry === place;
    if (place) await dispatch(load({ place, isWanted }));
  };

/** Pass what draws the place, so that the colour of its risk comes after it. */
export const loadReport = (outline?: Promise<unknown>): AppThunk<Promise<void>> =>
  forSelectedPlace(
    withSpinner(setloading, setReportFailed, (wanted) =>
      isCountry(wanted.place) ? loadCountry(wanted, outline) : loadCity(wanted, outline),
    ),
  );

export const loadCovidReport = (): AppThunk<Promise<void>> =>
  forSelectedPlace(withSpinner(setLoadingCovidCard, setCovidFailed, loadCovid));

export const loadRecentEvents = (): AppThunk<Promise<void>> =>
  forSelectedPlace(({ place, isWanted }) => getRecentEvents(place.code ?? '', isWanted));

/** Loads all that the service reports on the selected place. Each part comes, or fails, by itself. */
export const loadPlaceReports =
  (outline?: Promise<unknown>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const place = getState().riskLineReducer.selectedCountry;
    if (!place || place.type === PlaceTypes.Poi) return;
    const ofCountry = isCountry(place) ? [loadCovidReport(), loadRecentEvents()] : [];
    await Promise.all([loadReport(outline), ...ofCountry].map((load) => dispatch(load)));
  };
