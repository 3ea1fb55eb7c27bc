import type { RIFlight, RIHotelStay, RIItinerary } from '../types';
import { convertToItineraryItems, getDataForTravelCard, getDisplayValue } from './itineraryValues';

const seconds = (text: string): number => new Date(text).getTime() / 1000;
const flight = (departs: string, arrives: string, facts: Partial<RIFlight> = {}) =>
  ({ departure_ts: seconds(departs), arrival_ts: seconds(arrives), ...facts }) as RIFlight;
const stay = (from: string, until: string, facts: Partial<RIHotelStay> = {}) =>
  ({ hotel_id: 'h', start_ts: seconds(from), end_ts: seconds(until), ...facts }) as RIHotelStay;
const trip = (id: string, flights: RIFlight[], hotel_stays: RIHotelStay[] = [], name = '') =>
  ({ id, name, flights, hotel_stays }) as RIItinerary;

const winter = trip(
  'winter',
  [flight('2024-12-30T08:00', '2024-12-30T10:00', { arrival_airport: 'BER', arrival_city: 'Berlin' })],
  [stay('2024-12-30T15:00', '2025-01-02T10:00', { name: 'Park' })],
);
const spring = trip('spring', [], [stay('2025-03-01T15:00', '2025-03-02T10:00', { address: 'Main Street' })]);

const goOnAt = (time: string) => jest.spyOn(Date, 'now').mockReturnValue(Date.parse(time));
afterEach(() => jest.restoreAllMocks());

it('shows the trip that begins first, with its whole time, until it is over', () => {
  goOnAt('2025-01-01T12:00');
  expect(getDataForTravelCard([spring, winter])).toEqual({
    id: 'winter',
    name: 'Park',
    address: 'BER, Berlin',
    time: 'Dec 30 - Jan 02 2025',
  });
  goOnAt('2025-01-03T12:00');
  expect(getDataForTravelCard([spring, winter])?.id).toBe('spring');
  goOnAt('2025-03-03T12:00');
  expect(getDataForTravelCard([spring, winter])).toBeUndefined();
});

it('names a trip without flights by its stay', () => {
  expect(getDisplayValue(spring)).toMatchObject({ name: '', address: 'Main Street' });
});

it('lists the parts of a trip in the order of time', () => {
  const home = flight('2025-01-02T12:00', '2025-01-02T14:00');
  const parts = convertToItineraryItems({ ...winter, flights: [home, ...winter.flights] });
  expect(parts.map(({ type }) => type)).toEqual(['airport', 'hotel', 'airport']);
});
