import { startApp } from '../../../test/startApp';
import { toasts } from '../../components/toast/toasts';
import { screenTracking } from '../../core/navigation/screenTracking';
import { currentStore } from '../../core/store/currentStore';
import { getRecentItineraries } from '../state/itineraryService';
import { setItineraryId } from '../state/TravelItineraryReducer';
import type { PortalItinerary } from '../types';
import { deleteItinerary, saveItinerary } from './saveItinerary';
import { setSelectedItineraryData } from './setSelectedItineraryData';

const trip: PortalItinerary = {
  id: '',
  recordLocator: 'AB12',
  tripName: 'Fair',
  hotelSegments: [
    {
      hotelName: 'Park',
      address: 'Main Street 1',
      startDateTimeUTC: '2027-01-04T14:00:00Z',
      stopDateTimeUTC: '2027-01-06T10:00:00Z',
    },
  ],
};

const begin = async () => {
  const app = await startApp({ brand: 'farovia' });
  app.dispatch({ type: 'SET_VYN_INFO', info: { portalId: 701, organizationUUID: 'o', division: 'd' } });
  app.dispatch(setSelectedItineraryData(trip));
  const names = async () => (await app.dispatch(getRecentItineraries()))?.map(({ tripName }) => tripName);
  return { ...app, names, before: (await names()) ?? [] };
};

const nameTrip = (value: string) => ({
  type: 'SET_TRAVEL_PURPOSE',
  payload: { key: 'travelPurpose', value },
});

const said = () => toasts.current.get()?.text1;

it.each([
  ['created', { status: 201 }],
  ['no body', { status: 204 }],
  ['another success', { status: 200, body: {} }],
  ['a gateway that has given up', { status: 504, body: 'Gateway timeout' }],
  ['no answer', { drop: true }],
])('makes one trip, whatever the portal answers to it: %s', async (_case, answer) => {
  const app = await begin();
  await app.reply({ method: 'POST', path: '/itineraries', isDone: true, ...answer });
  await app.dispatch(saveItinerary());
  expect(said()).toBe('Itinerary successfully created.');
  expect(await app.names()).toEqual([...app.before, 'Fair']);
});

it('changes the trip that the portal has taken without naming it, when the person has typed on', async () => {
  const app = await begin();
  await app.reply({ method: 'POST', path: '/itineraries', isDone: true, status: 204, delayMs: 300 });
  const saving = app.dispatch(saveItinerary());
  await new Promise(setImmediate);
  app.dispatch(nameTrip('Winter fair'));
  await saving;
  expect(app.getState().TravelItineraryReducer.travelPurpose.text).toBe('Winter fair');
  // It is still the same trip when the answer to that change gets lost.
  await app.reply({ method: 'PUT', path: '/itineraries/*', isDone: true, drop: true });
  await app.dispatch(saveItinerary());
  app.dispatch(nameTrip('Spring fair'));
  await app.dispatch(saveItinerary());
  expect(await app.names()).toEqual([...app.before, 'Spring fair']);
});

it('makes one trip when an alert covers the editor, and DONE is pressed again below it and after the answer', async () => {
  const app = await begin();
  await app.reply({ method: 'POST', path: '/itineraries', isDone: true, status: 201, delayMs: 300 });
  const saving = app.dispatch(saveItinerary());
  screenTracking.setCurrentScreenName('AlertDetail', null);
  await app.dispatch(saveItinerary());
  await saving;
  await app.dispatch(saveItinerary());
  expect(await app.names()).toEqual([...app.before, 'Fair']);
});

it('covers the screen once for all that a trip takes: whoever has got out is not locked in again', async () => {
  const app = await begin();
  await app.reply({ method: 'POST', path: '/itineraries', drop: true });
  const covers = [false];
  const stop = currentStore.subscribe(() => {
    const { showLoader } = app.getState().TravelItineraryReducer;
    if (showLoader !== covers.at(-1)) covers.push(showLoader);
  });
  await app.dispatch(saveItinerary());
  stop();
  expect(covers).toEqual([false, true, false]);
});

it('changes no trip of an earlier session', async () => {
  const earlier = await begin();
  await earlier.reply({ method: 'POST', path: '/itineraries', drop: true });
  await earlier.reply({ method: 'GET', path: '/itineraries', drop: true });
  await earlier.dispatch(saveItinerary());
  const app = await begin();
  await app.reply({ method: 'GET', path: '/itineraries', body: { result: [{ ...trip, id: 'old' }] } });
  app.dispatch(nameTrip('Winter fair'));
  await app.dispatch(saveItinerary());
  expect(await app.requests('PUT /api/travel')).toEqual([]);
});

it.each([200, 202, 204])('takes a change and a deletion that are answered %s', async (status) => {
  const app = await begin();
  await app.dispatch(saveItinerary());
  const made = (await app.dispatch(getRecentItineraries()))?.at(-1);
  app.dispatch(setSelectedItineraryData({ ...trip, tripName: 'Later' }));
  app.dispatch(setItineraryId(made?.id ?? ''));
  await app.reply({ method: 'PUT', path: '/itineraries/*', isDone: true, status });
  await app.dispatch(saveItinerary());
  expect(said()).toBe('Itinerary successfully updated.');
  expect(await app.names()).toEqual([...app.before, 'Later']);

  app.dispatch(setItineraryId(made?.id ?? ''));
  await app.reply({ method: 'DELETE', path: '/itineraries/*', isDone: true, status });
  await app.dispatch(deleteItinerary());
  expect(said()).toBe('Itinerary successfully deleted.');
  expect(await app.names()).toEqual(app.before);
});
