import type { LngLat } from '../../core/utils/LngLat';
import type { AirSegment, PortalItinerary } from '../../travel/types';
import { isDuplicateCoordinates } from './isDuplicateCoordinates';
import {
  drawJourneys,
  inOrderOfTime,
  type ItineraryMapData,
  type Journey,
  type TimedPosition,
} from './itineraryFeatures';

const toPositions = (place: AirSegment['startLocation']): LngLat[] => (place ? [[place.lon, place.lat]] : []);

/** Start and end count at the time of the start, which is known to the second. */
const getStops = ({ startLocation, stopLocation, startDateTimeUTC = '' }: AirSegment): TimedPosition[] => {
  const time = Math.floor(Date.parse(startDateTimeUTC) / 1000) || 0;
  return [startLocation, stopLocation].flatMap(toPositions).map((position) => ({ position, time }));
};

const withoutRepeats = (route: readonly LngLat[]): LngLat[] =>
  route.filter((position, index) => !isDuplicateCoordinates(route.slice(0, index), position));

const toJourney = ({ airSegments, hotelSegments }: PortalItinerary): Journey => ({
  hotels: (hotelSegments ?? []).flatMap(({ id, location }) =>
    toPositions(location).map((position) => ({ id, position })),
  ),
  route: withoutRepeats(inOrderOfTime((airSegments ?? []).flatMap(getStops))),
});

/** The map data of portal itineraries. Each airport stands once. */
export const itinerariesToMapV2 = (itineraries: readonly PortalItinerary[]): ItineraryMapData =>
  drawJourneys(itineraries.map(toJourney));
