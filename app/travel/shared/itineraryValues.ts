import { serviceNow } from '../../core/network/serviceClock';
import { formatDay, formatDayAndYear } from '../../core/utils/dateTimeUtils';
import type { RIItinerary, RIItineraryItem } from '../types';

/** A trip as its row and its card show it; times in milliseconds, infinite when no part of it is known. */
export interface RIItineraryDisplay {
  id: string;
  name: string;
  address: string;
  start: number;
  finish: number;
}

const joined = (...parts: (string | undefined)[]): string => parts.filter(Boolean).join(', ');

export const getDisplayValue = (itinerary: RIItinerary): RIItineraryDisplay => {
  const { id, name, flights, hotel_stays: stays } = itinerary;
  const [flight] = flights;
  const [stay] = stays;
  const destination = joined(flight?.arrival_airport, flight?.arrival_city, flight?.arrival_country);
  const starts = [
    ...flights.map(({ departure_ts }) => departure_ts),
    ...stays.map(({ start_ts }) => start_ts),
  ];
  const ends = [...flights.map(({ arrival_ts }) => arrival_ts), ...stays.map(({ end_ts }) => end_ts)];
  return {
    id,
    name: name || (stay && (stay.name || flight?.airline_name)) || '',
    address: destination || stay?.address || '',
    start: 1000 * Math.min(...starts),
    finish: 1000 * Math.max(...ends),
  };
};

/** "Dec 30 - Jan 02 2025"; nothing for a trip of which no part is known. */
export const getItineraryDate = ({ start, finish }: Pick<RIItineraryDisplay, 'start' | 'finish'>): string =>
  Number.isFinite(start) ? `${formatDay(start)} - ${formatDayAndYear(finish)}` : '';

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
export const convertToItineraryItems = ({ flights, hotel_stays }: RIItinerary): RIItineraryItem[] =>
  [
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
    })),
  ].sort((a, b) => a.start - b.start);
