import { waitFor } from '@testing-library/react-native';

import { type App, startApp } from '../../../test/startApp';
import { Constants } from '../../core/config/Constants';
import { SeverityColors } from '../../map/markers/SeverityColors';
import { listCountryRisks } from '../../map/panel/place/riskRows';
import type { LocationSearchResult } from '../../map/types';
import { getProfileRI } from './getProfileRI';
import { findRiskLevel, loadCovidReport, loadPlaceReports, selectPlace } from './loadPlaceReports';
import { addCountryGeometries, addSelectedCountry } from './riskLineReducer';

let app: App;
beforeEach(async () => {
  app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
});

const place = (
  name: string,
  code: string,
  own: Partial<LocationSearchResult> = {},
): LocationSearchResult => ({
  name,
  code,
  centerPoint: [2.35, 48.86],
  zoomLevel: 1,
  type: 'country',
  ...own,
});

const look = (picked: LocationSearchResult) => {
  app.dispatch(selectPlace(picked));
  return app.dispatch(loadPlaceReports());
};
const slice = () => app.getState().riskLineReducer;
const loadOf = (name: 'placeReport' | 'covidReport') => app.getState().knownReducer[name]?.load;

it('shows only what belongs to the place that was picked last', async () => {
  await app.reply({ method: 'GET', path: '/countries/FRA', delayMs: 300 });
  const slow = look(place('France', 'fr'));
  await look(place('Mali', 'ml'));
  const { countrySummary, countryReport, covidReport } = slice();
  const { recentEvents } = app.getState().eventsRIReducer;
  expect(countrySummary.summary).toContain('Mali');
  expect(countryReport?.length).toBeGreaterThan(0);
  expect(covidReport.name).toBe('Mali');
  await slow;
  expect(slice()).toMatchObject({ countrySummary, countryReport, covidReport, isloading: false });
  expect(app.getState().eventsRIReducer).toMatchObject({ recentEvents, isLoading: false });
});

it.each([
  ['no reply', { drop: true }, 'failed'],
  ['a failure', { status: 500 }, 'failed'],
  ['an empty record', { body: {} }, 'failed'],
  ['a country without a report', { status: 404 }, 'done'],
  ['a country of which there is nothing to say', { status: 204 }, 'done'],
])('tells %s apart', async (_case, reply, load) => {
  await app.reply({ method: 'GET', path: '/countries/FRA', ...reply });
  await look(place('France', 'fr'));
  expect(slice()).toMatchObject({ countryReport: null, isloading: false });
  expect(loadOf('placeReport')).toBe(load);
  await look(place('France', 'fr'));
  expect(loadOf('placeReport')).toBe('done');
  expect(slice().countryReport).not.toBeNull();
});

it('shows each part that comes, however little of it the service knows, and asks for the others alone', async () => {
  const chapter = { chapter_id: 2, risk_level: null, sections: null };
  const report = { summary: { summary: '<p>Calm</p>' }, geometries: null, chapters: [chapter] };
  const alerts = [{ alert_subject: null, event_time: 5 }, null];
  await app.reply({ method: 'GET', path: '/countries/FRA', body: report });
  await app.reply({ method: 'GET', path: '/covid-19', status: 500 });
  await app.reply({ method: 'GET', path: '/recent_alerts', body: alerts });
  await look(place('France', 'fr'));
  expect(listCountryRisks(slice().countryReport ?? [])).toEqual([]);
  expect([loadOf('placeReport'), loadOf('covidReport')]).toEqual(['done', 'failed']);
  expect(slice().covidReport).toEqual({});
  expect(app.getState().eventsRIReducer.recentEvents).toHaveLength(1);

  await app.dispatch(loadCovidReport());
  expect(loadOf('covidReport')).toBe('done');
  expect(slice().covidReport.name).toBe('France');
  expect(slice().countrySummary.summary).toBe('<p>Calm</p>');
});

it('has nothing to tell of a country that the service does not know, and asks for nothing', async () => {
  await look(place('Jersey', 'je'));
  expect(app.getState().knownReducer.recentEvents).toMatchObject({ load: 'done', isKnown: true });
  expect(await app.requests('/recent_alerts')).toEqual([]);
});

it('gives the outline of a city the colour of its report, and none before', async () => {
  await app.reply({ method: 'GET', path: '/cities/LOS', body: { id: 1, name: 'Lagos', risk_level_id: 5 } });
  const outline = { name: 'Polygon' as const, coordinates: [[[3, 6]]] as [number, number][][] };
  const target = { centerPoint: [3.4, 6.5] as [number, number], zoomLevel: 9 };
  const drawn = () => slice().geometries.polygon?.[Constants.COUNTRY_POLYGON];
  const place = { name: 'Lagos, Nigeria', code: 'ng', type: 'place', ...target };
  app.dispatch(addSelectedCountry(place));
  const searchData = { type: 'place', ...target };
  await app.dispatch(
    addCountryGeometries({ code: 'ng', riskLevel: 'Unrated', geometries: [outline], searchData }),
  );
  expect(drawn()?.properties?.severityColor).toBe(SeverityColors.unrated);
  await app.dispatch(loadPlaceReports());
  await waitFor(() =>
    expect(drawn()?.properties).toMatchObject({ severityColor: SeverityColors.extreme, ...target }),
  );
  expect(drawn()?.geometry?.coordinates).toEqual(outline.coordinates);
});

it('finds the report of a city by its code, by its place, or by the first word of its name', async () => {
  const paths = async () => (await app.requests('/risk-reports/')).map(({ path }) => path);
  await look(place('Paris, Île-de-France, France', 'fr', { type: 'place' }));
  expect(slice().cityReport.name).toBe('Paris');
  expect(await paths()).toEqual([expect.stringContaining('/countries/FRA/cities/PAR')]);

  await app.reply({ method: 'GET', path: '/v1/cities', status: 404 });
  const frankfurt = { type: 'place', centerPoint: [8.68, 50.12] as [number, number] };
  await look(place('Frankfurt am Main, Hesse, Germany', 'de', frankfurt));
  expect(slice().cityReport.name).toMatch(/^Frankfurt/);
  expect((await paths()).slice(1)).toEqual([
    expect.stringMatching(/v1\/cities$/),
    expect.stringContaining('/countries/DEU/cities/FRA'),
  ]);
});

it('tells nothing of a town by the report of a larger one with its name', async () => {
  const ofMiami = { type: 'place', centerPoint: [-94.88, 36.87] as [number, number] };
  await look(place('Miami, Oklahoma, United States', 'us', ofMiami));
  expect(await app.requests('/countries/USA/cities/MIA')).toHaveLength(1);
  expect(loadOf('placeReport')).toBe('done');
  expect(slice().cityReport).toEqual({});
});

it('finds the report of a region by its place alone: a city elsewhere may have its name', async () => {
  await look(place('Washington, United States', 'us', { type: 'region', centerPoint: [-120.7, 47.7] }));
  expect((await app.requests('/risk-reports/')).map(({ path }) => path)).toEqual([
    expect.stringMatching(/v1\/cities$/),
  ]);
});

it.each([
  [
    'a country',
    place('France', 'fr'),
    { path: '/countries/FRA', body: { summary: { risk_level: 'Extreme' } } },
  ],
  [
    'a city',
    place('Paris, France', 'fr', { type: 'place' }),
    { path: '/cities/PAR', body: { id: 1, name: 'Paris', risk_level_id: 5 } },
  ],
])('knows how high the risk of %s is today', async (_case, picked, reply) => {
  await app.reply({ method: 'GET', ...reply });
  expect(await findRiskLevel(picked)).toBe('Extreme');
  await app.reply({ method: 'GET', path: reply.path, drop: true });
  expect(await findRiskLevel({ ...picked, centerPoint: undefined })).toBeUndefined();
});
