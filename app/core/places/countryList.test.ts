import { countryNames } from '../../../services/world/countryNames.data';
import { countryList } from './countryList.data';

it('has every country that the risk services know, under their name and in their order', () => {
  expect(countryList.map(({ code, name }) => [code, name])).toEqual(Object.entries(countryNames));
});

it.each([
  ['af', [67.44077548572457, 34.90850367913962], 3.9],
  ['ca', [-97.346771, 56.130366], 1.4],
  ['gl', [-43.265073, 74.319589], 1.8],
  ['fr', [2.213749, 46.227638], 3.8],
  ['ec', [-83.822266, -0.822182], 3.7],
  ['gi', [-5.351374, 36.124741], 12.4],
  ['mo', [113.560873, 22.146745], 11.45],
])('looks at %s where people expect it', (wanted, centerPoint, zoomLevel) =>
  expect(countryList.find(({ code }) => code === wanted)).toMatchObject({ centerPoint, zoomLevel }),
);

it('brings the outlines that no report has', () => {
  const own = countryList.filter(({ geometry }) => geometry).map(({ code }) => code);
  expect(own).toEqual(['bq', 'cc', 'gi', 'gp', 'mo']);
});
