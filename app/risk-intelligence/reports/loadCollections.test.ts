import { startApp } from '../../../test/startApp';
import { dataOf } from '../../core/network/judgeReply';
import { RiskLineApiService } from '../api/RiskLineApiService';
import { getCategories, getCountries, getRiskLevels } from './loadCollections';

it('knows what the provider sorts its reports by, and keeps it while nobody answers', async () => {
  const app = await startApp();
  const load = async () => {
    for (const collection of [getCountries, getCategories, getRiskLevels]) await app.dispatch(collection());
    const { countries, categories, riskLevels } = app.getState().riskLineReducer;
    return [countries.length > 200, categories.length, riskLevels.length];
  };
  const known = await load();
  expect(known).toEqual([true, 5, 6]);
  const [request] = await app.requests('/collections/countries');
  expect(request?.headers).toMatchObject({ authorization: 'Bearer local', 'x-company-key': 'local' });
  await app.reply({ method: 'GET', path: '/collections/countries', body: {} });
  await app.reply({ method: 'GET', path: '/collections/categories', drop: true });
  expect(await load()).toEqual(known);
});

it('has the provider’s own reports, for travellers by their sign-in', async () => {
  const app = await startApp({ brand: 'farovia' });
  expect(dataOf(await RiskLineApiService.getCountryReport('jp'))).toMatchObject({ country_name: 'Japan' });
  expect(dataOf(await RiskLineApiService.getCovidCountries('de,fr'))).toMatchObject([
    { name: 'Germany' },
    {},
  ]);
  const [request] = await app.requests('/v2-data/countries');
  expect(request?.headers).not.toHaveProperty('x-company-key');
});
