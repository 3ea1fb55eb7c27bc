import { startApp } from '../../../test/startApp';
import { itinerariesToMap } from '../../map/markers/itinerariesToMap';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { getTravelItineraries } from './getTravelItineraries';
import { getDataForTravelCard } from './itineraryValues';

it('places trips with gaps among the others, and on the map', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  const place = { n: '13.5', t: '52.3' };
  const flight = {
    departure_ts: 4_000_000_000,
    arrival_ts: null,
    arrival_location: place,
    airline_name: null,
  };
  const body = [
    { id: 'late', name: 'Late', flights: null, hotel_stays: [{ id: 's', start_ts: 4_000_000_100 }] },
    { id: 'early', name: null, bounds: null, flights: [{ ...flight, departure_location: null }, null] },
    { id: 'over', name: 'Over', flights: [{ ...flight, departure_ts: 1_700_000_000 }] },
    { id: 'vague', name: 'Vague', flights: [{ departure_ts: null, arrival_ts: null }] },
  ];
  await app.reply({ method: 'GET', path: '/itineraries', status: 200, body });
  await app.dispatch(getTravelItineraries(app.getState().profileRIReducer.accountId));
  const { itineraries } = app.getState().travelRIReducer;
  expect(itineraries.map(({ id }) => id)).toEqual(['early', 'late', 'vague']);
  expect(getDataForTravelCard(itineraries)?.time).toBe('Oct 02 - Oct 02 2096');
  expect(itinerariesToMap(itineraries).markersFlight).toHaveLength(1);
});
