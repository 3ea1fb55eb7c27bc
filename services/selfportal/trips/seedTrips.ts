/*
 * Makes the example trips of one traveller, placed relative to the given moment so that one is
 * always ahead and one over. The plain trips are written as a client would send them, and
 * completeTrip then adds ids, places and airline names. The rental is put in afterwards, because
 * clients don't send any.
 */
import { completeTrip, type SentTrip, type Trip } from './completeTrip';

const hour = 3_600_000;
const day = 24 * hour;

/** Whole hours, so that a trip doesn't leave at seven seconds past. */
const stamp = (time: number): string => `${new Date(time).toISOString().slice(0, 13)}:15:00+00:00`;

const passenger = { id: 'c-51', firstName: 'Leo Duarte', lastName: 'Duarte', email: 'leo@farovia.test' };

/**
 * Both times are cut to the hour and set to a quarter past, so the length stays exact: a start at
 * 09:47 with 2 hours gives 09:15 and 11:15.
 */
const flight = (from: string, to: string, flightNumber: string, start: number, hours: number) => ({
  carrierCode: 'BA',
  flightNumber,
  startLocationCode: from,
  stopLocationCode: to,
  startDateTimeUTC: stamp(start),
  stopDateTimeUTC: stamp(start + hours * hour),
  returnSegment: false,
});

/**
 * The flight home stands before the flight out, although it leaves four days later, so segments
 * can't be taken to be in order of time. The hotel stay ends three hours before that flight.
 */
const fair = (start: number): SentTrip => ({
  recordLocator: 'FR7K2Q',
  tripName: 'Trade fair in Berlin',
  passengers: [passenger],
  airSegments: [
    { ...flight('BER', 'LHR', '981', start + 4 * day, 2), returnSegment: true },
    flight('LHR', 'BER', '980', start, 2),
  ],
  railSegments: [
    {
      operator: 'Deutsche Bahn',
      trainNumber: 'ICE 552',
      startLocationCode: 'DEBER',
      stopLocationCode: 'DEHAM',
      startLocationCodeType: 'STATION',
      stopLocationCodeType: 'STATION',
      startDateTimeUTC: stamp(start + 2 * day),
      stopDateTimeUTC: stamp(start + 2 * day + 2 * hour),
      returnSegment: false,
    },
  ],
  hotelSegments: [
    {
      hotelName: 'Hotel Spreebogen',
      address: '12 Am Kupfergraben, Berlin, Germany',
      phone: '+493099900112',
      startDateTimeUTC: stamp(start + 4 * hour),
      stopDateTimeUTC: stamp(start + 4 * day - 3 * hour),
    },
  ],
});

const visit = (start: number): SentTrip => ({
  recordLocator: 'LB40XM',
  tripName: 'Family in Lisbon',
  passengers: [passenger],
  airSegments: [flight('LHR', 'LIS', '411', start, 3)],
  railSegments: [],
  hotelSegments: [],
});

/** Leo leaves in five days, and has been away two weeks ago. */
export const seedTrips = (now: number): Map<string, Trip[]> => {
  const next = completeTrip('trip-berlin', fair(now + 5 * day));
  // Rentals don't pass through the lookup by code, so the names of both places are written out.
  const rental = {
    carCompany: 'Wheels & More',
    startLocationCode: 'BER',
    startLocationName: 'Berlin Brandenburg Airport',
    stopLocationName: 'Berlin Hauptbahnhof',
    startDateTimeUTC: stamp(now + 5 * day + 3 * hour),
    stopDateTimeUTC: stamp(now + 6 * day),
  };
  // Its only flight ended almost 14 days ago, so a list of trips from now on leaves it out.
  const past = completeTrip('trip-lisbon', visit(now - 14 * day));
  // The key is the contact id, the same as that of the passenger.
  return new Map([['c-51', [{ ...next, carSegments: [rental] }, past]]]);
};
