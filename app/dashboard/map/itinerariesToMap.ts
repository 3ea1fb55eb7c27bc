import type { LngLat } from '../../core/utils/LngLat';
import type { RIFlight, RIItinerary } from '../../risk-intelligence/types';
import {
  drawJourneys,
  inOrderOfTime,
  type ItineraryMapData,
  type Journey,
  type TimedPosition,
} from './itineraryFeatures';

const toPosition = ({ n, t }: RIFlight['arrival_location']): LngLat => [Number(n), Number(t)];

const getStops = (flight: RIFlight): TimedPosition[] => [
  { position: toPosition(flight.arrival_location), time: flight.arrival_ts },
  { position: toPosition(flight.departure_location), time: flight.departure_ts },
];

const toJourney = ({ flights, hotel_stays }: RIItinerary): Journey => ({
  hotels: (hotel_stays ?? []).map(({ id, location }) => ({ id, position: toPosition(location) })),
  route: inOrderOfTime((flights ?? []).flatMap(getStops)),
});

/** The map data of risk-intelligence itineraries. */
export const itinerariesToMap = (itineraries: readonly RIItinerary[]): ItineraryMapData =>
  drawJourneys(itineraries.map(toJourney));
