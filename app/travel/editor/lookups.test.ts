import { startApp } from '../../../test/startApp';
import { getAirlineList, getAirportList } from './lookups';

it('leaves out the airfields that have no code, and nothing else', async () => {
  const app = await startApp({ brand: 'farovia' });
  const body = [
    { id: 1, name: 'Elstree', code: null },
    { id: 2, name: 'London City', code: 'LCY' },
    { id: 3, name: 'Biggin Hill' },
  ];
  await app.reply({ method: 'GET', path: '/objects', status: 200, body, times: 2 });
  await app.dispatch(getAirportList('lon'));
  await app.dispatch(getAirlineList('lon'));
  const { airportData, airlineData } = app.getState().TravelItineraryReducer;
  expect(airportData.map(({ name }) => name)).toEqual(['London City', 'Biggin Hill']);
  expect(airlineData).toHaveLength(3);
});
