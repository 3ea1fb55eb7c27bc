import type { AirSegment, RIFlight, RIItinerary } from '../../travel/types';
import { itinerariesToMap, itinerariesToMapV2 } from './itinerariesToMap';

const flight = (from: number, to: number, departure_ts: number): Partial<RIFlight> => ({
  departure_ts,
  arrival_ts: departure_ts + 1000,
  departure_location: { n: `${from}`, t: '50' },
  arrival_location: { n: `${to}`, t: '50' },
});
const segment = (from: number, to: number, startDateTimeUTC: string): AirSegment => ({
  startDateTimeUTC,
  startLocation: { lon: from, lat: 50 },
  stopLocation: { lon: to, lat: 50 },
});

const loaded = itinerariesToMap([
  {
    id: 'i',
    hotel_stays: [{ id: 'h', location: { n: '2', t: '51' } }],
    flights: [flight(2, 3, 3000), flight(1, 2, 1000)],
  },
] as unknown as RIItinerary[]);
const ofPortal = itinerariesToMapV2([
  {
    id: 'i',
    recordLocator: '',
    tripName: '',
    hotelSegments: [{ id: 'h', location: { lon: 2, lat: 51 } }, { id: 'no place yet' }],
    airSegments: [segment(2, 3, '2026-03-04T10:00:00Z'), segment(1, 2, '2026-03-03T10:00:00Z')],
  },
]);

it.each([
  ['of risk intelligence, with every stop', loaded, [1, 2, 2, 3]],
  ['of the portal, with each airport once', ofPortal, [1, 2, 3]],
])('draws an itinerary %s', (_case, { lines, markersFlight, markersHotel }, longitudes) => {
  const route = longitudes.map((longitude) => [longitude, 50]);
  expect(lines.features.map(({ geometry }) => geometry.coordinates)).toEqual([route]);
  expect(markersFlight.map(({ geometry }) => geometry?.coordinates)).toEqual(route);
  expect(markersHotel).toMatchObject([{ latitude: 51, properties: { id: 'h', icon: 'hotel' } }]);
});
