import type { Reply } from '../../core/network/judgeReply';
import type { AccountPortalApiService } from '../api/AccountPortalApiService';
import type { CreateItineraryRequest, PortalItinerary } from '../types';

const day = 24 * 60 * 60 * 1000;
const stamp = (days: number): string => new Date(Date.now() + days * day).toISOString();

const flightAt = (days: number) => ({
  carrierCode: 'EX',
  carrier: 'Example Air',
  flightNumber: '123',
  startLocationCode: 'LHR',
  startLocationName: 'Heathrow Airport',
  startLocation: { lat: 51.47, lon: -0.4543 },
  stopLocationCode: 'JFK',
  stopLocationName: 'John F. Kennedy International Airport',
  stopLocation: { lat: 40.6413, lon: -73.7781 },
  startDateTimeUTC: stamp(days),
  stopDateTimeUTC: stamp(days + 0.3),
});

let trips: PortalItinerary[] = [
  { id: 'mock-1', recordLocator: 'MOCK01', tripName: 'Sample trip', airSegments: [flightAt(3)] },
  { id: 'mock-2', recordLocator: 'MOCK02', tripName: 'Another sample', airSegments: [flightAt(20)] },
];

const read = (id: string, itinerary: CreateItineraryRequest): PortalItinerary => ({ ...itinerary, id });

const taken = async <Data>(data: Data): Promise<Reply<Data>> => ({
  fate: 'taken',
  data,
  status: 200,
  address: '',
});

/** The portal of testers: two trips in memory, for as long as the application runs. */
export const mockPortal = (isHidden: boolean): typeof AccountPortalApiService => ({
  getItineraries: () => taken(isHidden ? [] : trips),
  createItinerary: (_traveller, itinerary) => {
    if (!isHidden) trips = [...trips, read(`mock-${Date.now()}`, itinerary)];
    return taken({});
  },
  updateItinerary: (_traveller, id, itinerary) => {
    if (!isHidden) trips = trips.map((trip) => (trip.id === id ? read(id, itinerary) : trip));
    return taken({});
  },
  deleteItineraryById: (_traveller, id) => {
    trips = trips.filter((trip) => trip.id !== id);
    return taken(true);
  },
});
