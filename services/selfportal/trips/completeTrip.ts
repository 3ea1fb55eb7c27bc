import { airports } from '../../riskintelligence/itineraries/airports.data';
import { airlines, stations } from '../../riskintelligence/itineraries/travelObjects.data';

/** A part of a trip, as clients send it or with what the portal adds. */
type Segment = Record<string, unknown>;

export interface SentTrip {
  recordLocator: string;
  tripName: string;
  passengers: Segment[];
  airSegments: Segment[];
  hotelSegments: Segment[];
  railSegments: Segment[];
}

export interface Trip extends SentTrip {
  id: string;
  carSegments: Segment[];
}

interface Place {
  name: string;
  country: string;
  location: { lat: number; lon: number };
}

const findPlace = (code: string): Place | undefined => {
  const airport = Object.hasOwn(airports, code) ? airports[code] : undefined;
  if (airport) {
    const [name, , country, lat, lon] = airport;
    return { name, country, location: { lat, lon } };
  }
  const station = Object.hasOwn(stations, code) ? stations[code] : undefined;
  if (!station) return undefined;
  const [name, country, lat, lon] = station;
  return { name, country, location: { lat, lon } };
};

/** Name, country and position of an end of a journey. */
const describeEnd = (segment: Segment, end: 'start' | 'stop'): Segment => {
  const place = findPlace(String(segment[`${end}LocationCode`]));
  return place
    ? {
        [`${end}LocationName`]: place.name,
        [`${end}Country`]: place.country,
        [`${end}Location`]: place.location,
      }
    : {};
};

const completeJourney = (segment: Segment): Segment => ({
  ...segment,
  ...describeEnd(segment, 'start'),
  ...describeEnd(segment, 'stop'),
});

const completeFlight = (segment: Segment): Segment => ({
  startLocationCodeType: 'IATA',
  stopLocationCodeType: 'IATA',
  ...completeJourney(segment),
  carrier: airlines.find(([code]) => code === segment.carrierCode)?.[1] ?? '',
});

/** What the portal adds to a trip: it knows airlines, airports and stations by their codes. */
export const completeTrip = (id: string, trip: SentTrip, carSegments: Segment[] = []): Trip => ({
  ...trip,
  id,
  airSegments: trip.airSegments.map(completeFlight),
  railSegments: trip.railSegments.map(completeJourney),
  carSegments,
});
