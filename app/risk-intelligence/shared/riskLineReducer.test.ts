import { eventsRIReducer, setRecentEventsRI } from './eventsRIReducer';
import {
  addCityReport,
  addCountryReport,
  addCovidCountries,
  addSelectedCountry,
  riskLineReducer,
} from './riskLineReducer';

it('shows nothing of the former place under the name of the next one', () => {
  const reports = [addCountryReport([]), addCovidCountries({ name: 'Fiji' }), addCityReport({ id: 1 })];
  const state = reports.reduce(riskLineReducer, riskLineReducer());
  expect(riskLineReducer(state, addSelectedCountry({ name: 'Peru' }))).toMatchObject({
    selectedCountry: { name: 'Peru' },
    countryReport: null,
    covidReport: {},
    cityReport: {},
  });
  const recent = eventsRIReducer(
    undefined,
    setRecentEventsRI([{ id: 0, title: 'Flood', sentOn: 1, riskCategory: 'genericAlert' }]),
  );
  expect(eventsRIReducer(recent, addSelectedCountry({ name: 'Peru' })).recentEvents).toEqual([]);
});

it('refuses what is no list', () => {
  expect(() => riskLineReducer(undefined, addCountryReport({} as never))).toThrow();
});
