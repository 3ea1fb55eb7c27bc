import { screen } from '@testing-library/react-native';

import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { TRAVEL_ITINERARY_TABS } from '../../core/config/Constants';
import { retrieveTravelItemData } from '../list/portalRows';
import { loadZones } from '../time/placeClock';
import type { PortalItinerary } from '../types';
import { checkItinerary } from './checkItinerary';
import { ItinerarySegments } from './ItinerarySegments';
import { prepareCreateItineraryRequestJson } from './prepareCreateItineraryRequestJson';
import { setSelectedItineraryData } from './setSelectedItineraryData';

/** By train to Heathrow, from there at 10:05 to Kennedy at 13:10, and a hotel there from 15:00. */
const times = {
  train: { startDateTimeUTC: '2027-01-03T06:30:00+00:00', stopDateTimeUTC: '2027-01-03T07:20:00+00:00' },
  flight: { startDateTimeUTC: '2027-01-03T10:05:00+00:00', stopDateTimeUTC: '2027-01-03T18:10:00+00:00' },
  stay: { startDateTimeUTC: '2027-01-03T20:00:00+00:00', stopDateTimeUTC: '2027-01-07T04:00:00+00:00' },
};
const passengers = [
  { id: 'leo', firstName: 'Leo', lastName: 'Duarte', email: 'leo@trips.test', mobilePhone: '+1 5550100106' },
  { id: 'rita', firstName: 'Rita', lastName: 'Duarte', email: 'rita@trips.test' },
];
const trip: PortalItinerary = {
  id: '7',
  recordLocator: 'AB12',
  tripName: 'Fair',
  passengers,
  airSegments: [
    {
      ...times.flight,
      carrier: 'BA',
      flightNumber: '179',
      startLocationCode: 'LHR',
      stopLocationCode: 'JFK',
    },
  ],
  hotelSegments: [{ ...times.stay, hotelName: 'Park', address: 'Main Street 1' }],
};

// The phone of the tests is in Kolkata.
it('shows the times of a ticket as they stand there, wherever the phone is, and leaves them so', async () => {
  const app = await startApp({ brand: 'farovia' });
  await loadZones();
  const train = { ...times.train, startLocationCode: '1', stopLocationCode: '2' };
  app.dispatch(setSelectedItineraryData({ ...trip, railSegments: [train] }));
  render(<ItinerarySegments readonly />);
  expect(screen.getByText('10:05 GMT')).toBeOnTheScreen();
  expect(screen.getByText('13:10 EST')).toBeOnTheScreen();

  const request = prepareCreateItineraryRequestJson(app.getState());
  expect(request.airSegments).toMatchObject([times.flight]);
  expect(request.hotelSegments).toMatchObject([times.stay]);
  expect(request.railSegments).toMatchObject([times.train]);
  expect(request.passengers).toEqual(passengers);
  const [row] = retrieveTravelItemData([trip], TRAVEL_ITINERARY_TABS.UPCOMING);
  expect([row?.startTime, row?.endTime].map((time) => new Date(time ?? 0).getDate())).toEqual([3, 6]);
});

it('lets a flight land before it has left, where the clocks of both airports allow it', async () => {
  const app = await startApp({ brand: 'farovia' });
  await loadZones();
  const short = { startDateTimeUTC: '2027-01-03T15:00:00Z', stopDateTimeUTC: '2027-01-03T15:50:00Z' };
  const flight = { ...trip.airSegments?.[0], ...short, startLocationCode: 'ATL', stopLocationCode: 'BHM' };
  app.dispatch(setSelectedItineraryData({ ...trip, hotelSegments: [], airSegments: [flight] }));
  expect(app.dispatch(checkItinerary())).toBeUndefined();
});

it('knows a zone by the name that a travel agency gives it', async () => {
  const app = await startApp({ brand: 'farovia' });
  await loadZones();
  const train = {
    ...times.flight,
    startLocationCode: '1',
    stopLocationCode: '2',
    startLocationTimeZone: 'Central Standard Time',
  };
  app.dispatch(
    setSelectedItineraryData({ ...trip, airSegments: [], hotelSegments: [], railSegments: [train] }),
  );
  const [shown] = app.getState().TravelItineraryReducer.trainSegments;
  expect(new Date(shown?.departureTime || 0).getHours()).toBe(4);
});
