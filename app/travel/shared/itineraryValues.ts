import { serviceNow } from '../../core/network/serviceClock';
import { formatDay, formatDayAndYear } from '../../core/utils/dateTimeUtils';
import { findZone, type Landing, toPlaceClock, zoneAt } from '../time/placeClock';
import type { RIFlight, RIItinerary, RIItineraryItem } from '../types';

/** A trip as its row and its card show it; times in milliseconds, infinite when no part of it is known. */
export interface RIItineraryDisplay {
  id: string;
  name: string;
  address: string;
  start: number;
  finish: number;
  /** Both by the clocks of the places where the trip begins and ends. */
  startClock: number;
  finishClock: number;
}

const joined = (...parts: (string | undefined)[]): string => parts.filter(Boolean).join(', ');

const landingsOf = (flights: readonly RIFlight[]): Landing[] =>
  flights.map(({ arrival_ts, arrival_airport }) => ({
    at: arrival_ts * 1000,
    zone: findZone(undefined, arrival_airport),
  }));

/** When and where each part begins and ends. */
const momentsOf = ({ flights, hotel_stays: stays }: RIItinerary): Record<'starts' | 'ends', Landing[]> => {
  const landings = landingsOf(flights);
  const departures = flights.map(({ departure_ts, departure_airport }) => ({
    at: departure_ts * 1000,
    zone: findZone(undefined, departure_airport),
  }));
  const inHotel = (seconds: number): Landing => {
    const at = seconds * 1000;
    return { at, zone: zoneAt(at, landings) };
  };
  return {
    starts: [...departures, ...stays.map(({ start_ts }) => inHotel(start_ts))],
    ends: [...landings, ...stays.map(({ end_ts }) => inHotel(end_ts))],
  };
};

const clockOf = ({ at, zone }: Landing): number => toPlaceClock(at, zone);

export const getDisplayValue = (itinerary: RIItinerary): RIItineraryDisplay => {
  const { id, name, flights, hotel_stays: stays } = itinerary;
  const [flight] = flights;
  const [stay] = stays;
  const destination = joined(flight?.arrival_airport, flight?.arrival_city, flight?.arrival_country);
  const { starts, ends } = momentsOf(itinerary);
  const first = starts.reduce((one, other) => (other.at < one.at ? other : one), { at: Infinity });
  const last = ends.reduce((one, other) => (other.at > one.at ? other : one), { at: -Infinity });
  return {
    id,
    name: name || (stay && (stay.name || flight?.airline_name)) || '',
    address: destination || stay?.address || '',
    start: first.at,
    finish: last.at,
    startClock: clockOf(first),
    finishClock: clockOf(last),
  };
};

/** "Dec 30 - Jan 02 2025"; nothing for a trip of which no part is known. */
export const getItineraryDate = ({
  startClock,
  finishClock,
}: Pick<RIItineraryDisplay, 'startClock' | 'finishClock'>): string =>
  Number.isFinite(startClock) ? `${formatDay(startClock)} - ${formatDayAndYear(finishClock)}` : '';

/** What the home screen says of the person's next trip. */
export interface TravelCardData {
  id: string;
  name: string;
  address: string;
  time: string;
}

/** Not over yet, as far as anybody knows. */
export const isComing = (itinerary: RIItinerary): boolean => {
  const { finish } = getDisplayValue(itinerary);
  return !Number.isFinite(finish) || finish > serviceNow();
};

/** The trip that begins first, or has begun. */
export const getDataForTravelCard = (itineraries: readonly RIItinerary[]): TravelCardData | undefined => {
  const [first] = itineraries
    .filter(isComing)
    .map(getDisplayValue)
    .sort((a, b) => a.start - b.start);
  return first && { id: first.id, name: first.name, address: first.address, time: getItineraryDate(first) };
};

/** The parts of a trip in the order of time. */
export const convertToItineraryItems = ({ flights, hotel_stays }: RIItinerary): RIItineraryItem[] => {
  const landings = landingsOf(flights);
  return [
    ...flights.map((flight): RIItineraryItem => ({
      type: 'airport',
      start: flight.departure_ts * 1000,
      end: flight.arrival_ts * 1000,
      flight,
    })),
    ...hotel_stays.map((stay): RIItineraryItem => ({
      type: 'hotel',
      start: stay.start_ts * 1000,
      end: stay.end_ts * 1000,
      stay,
      zone: zoneAt(stay.start_ts * 1000, landings),
    })),
  ].sort((a, b) => a.start - b.start);
};
