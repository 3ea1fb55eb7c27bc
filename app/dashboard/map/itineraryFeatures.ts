import type { FeatureCollection, LineString } from 'geojson';

import type { LngLat } from '../../core/utils/LngLat';
import type { MapFeature, MapFeatureProperties } from '../types';

/** What the map draws of itineraries. */
export interface ItineraryMapData {
  lines: FeatureCollection<LineString>;
  markersHotel: MapFeature[];
  markersFlight: MapFeature[];
}

export interface TimedPosition {
  position: LngLat;
  time: number;
}

/** One itinerary: where it stays, and its way in the order of time. */
export interface Journey {
  hotels: { id?: string; position: LngLat }[];
  route: LngLat[];
}

/** Positions of the same time keep their order. */
export const inOrderOfTime = (positions: readonly TimedPosition[]): LngLat[] =>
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

export const drawJourneys = (journeys: readonly Journey[]): ItineraryMapData => ({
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
