import type { FeatureCollection, LineString } from 'geojson';

import type { LngLat } from '../../core/utils/geodesy';
import { readServiceTime } from '../../core/utils/instantOf';
import type { AirSegment, PortalItinerary, RIFlight, RIItinerary } from '../../travel/types';
import type { MapFeature, MapFeatureProperties } from '../types';

/** What the map draws of itineraries. */
interface ItineraryMapData {
  lines: FeatureCollection<LineString>;
  markersHotel: MapFeature[];
  markersFlight: MapFeature[];
}

interface TimedPosition {
  position: LngLat;
  time: number;
}

/** One itinerary: where it stays, and its way in the order of time. */
interface Journey {
  hotels: { id?: string; position: LngLat }[];
  route: LngLat[];
}

/** Positions of the same time keep their order. */
const inOrderOfTime = (positions: readonly TimedPosition[]): LngLat[] =>
  [...positions].sort((a, b) => a.time - b.time).map(({ position }) => position);

const toMarker = (coordinates: LngLat, own: MapFeatureProperties): MapFeature => {
  const geometry = { type: 'Point', coordinates } as const;
  return {
    type: 'Feature',
    geometry,
    features: [{ type: 'Feature', geometry }],
    longitude: coordinates[0],
    latitude: coordinates[1],
    properties: { ...own, collectionType: 'marker', isRIEvent: true, severity: 'travel' },
  };
};

const drawJourneys = (journeys: readonly Journey[]): ItineraryMapData => ({
  lines: {
    type: 'FeatureCollection',
    features: journeys.map(({ route }) => ({
      type: 'Feature',
      properties: {},
      geometry: { type: 'LineString', coordinates: route },
    })),
  },
  markersHotel: journeys.flatMap(({ hotels }) =>
    hotels.map(({ id, position }) => toMarker(position, { id, icon: 'hotel' })),
  ),
  markersFlight: journeys.flatMap(({ route }) =>
    route.map((position) => toMarker(position, { icon: 'airport' })),
  ),
});

/** Of some places a service knows the name alone. */
const toPositions = (point: RIFlight['arrival_location']): LngLat[] =>
  point ? [[Number(point.n), Number(point.t)]] : [];

const getStops = (flight: RIFlight): TimedPosition[] => [
  ...toPositions(flight.arrival_location).map((position) => ({ position, time: flight.arrival_ts })),
  ...toPositions(flight.departure_location).map((position) => ({ position, time: flight.departure_ts })),
];

const toJourney = ({ flights, hotel_stays }: RIItinerary): Journey => ({
  hotels: (hotel_stays ?? []).flatMap(({ id, location }) =>
    toPositions(location).map((position) => ({ id, position })),
  ),
  route: inOrderOfTime((flights ?? []).flatMap(getStops)),
});

/** The map data of risk-intelligence itineraries. */
export const itinerariesToMap = (itineraries: readonly RIItinerary[]): ItineraryMapData =>
  drawJourneys(itineraries.map(toJourney));

const isDuplicateCoordinates = (positions: readonly LngLat[], [longitude, latitude]: LngLat): boolean =>
  positions.some(([lng, lat]) => lng === longitude && lat === latitude);

const toPositionsV2 = (place: AirSegment['startLocation']): LngLat[] =>
  place ? [[place.lon, place.lat]] : [];

/** Start and end count at the time of the start, which is known to the second. */
const getStopsV2 = ({ startLocation, stopLocation, startDateTimeUTC }: AirSegment): TimedPosition[] => {
  const time = (readServiceTime(startDateTimeUTC) ?? 0) / 1000;
  return [startLocation, stopLocation].flatMap(toPositionsV2).map((position) => ({ position, time }));
};

const withoutRepeats = (route: readonly LngLat[]): LngLat[] =>
  route.filter((position, index) => !isDuplicateCoordinates(route.slice(0, index), position));

const toJourneyV2 = ({ airSegments, hotelSegments }: PortalItinerary): Journey => ({
  hotels: (hotelSegments ?? []).flatMap(({ id, location }) =>
    toPositionsV2(location).map((position) => ({ id, position })),
  ),
  route: withoutRepeats(inOrderOfTime((airSegments ?? []).flatMap(getStopsV2))),
});

/** The map data of portal itineraries. Each airport stands once. */
export const itinerariesToMapV2 = (itineraries: readonly PortalItinerary[]): ItineraryMapData =>
  drawJourneys(itineraries.map(toJourneyV2));
