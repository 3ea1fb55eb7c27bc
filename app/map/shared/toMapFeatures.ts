import { formatTimeWithYearForMap, type ServiceTime } from '../../core/utils/dateTimeUtils';
import { getAverageCoordinate, type LngLat } from '../../core/utils/geodesy';
import { EventIconsNew, EventMarkers } from '../markers/eventIconTables';
import { SeverityColors } from '../markers/SeverityColors';
import {
  type CollectionType,
  communityKinds,
  type EventFeatures,
  type EventSelection,
  type Geometry,
  type MapFeature,
  type MapFeatureProperties,
  type PolygonData,
} from '../types';
import { areasOf } from './areasOf';

const fewestCorners = 3;

/** An outline, closed. Fewer than three corners have no area. */
const toRings = (points: LngLat[]): LngLat[][] => {
  const [first] = points;
  if (!first || new Set(points.map(String)).size < fewestCorners) return [];
  return [String(points.at(-1)) === String(first) ? points : [...points, first]];
};

/** All areas of an event. */
const getAreaFeature = (event: EventSelection): MapFeature | undefined => {
  const [first, ...others] = areasOf(event).flatMap(toRings);
  if (!first) return undefined;
  const geometry: Geometry =
    others.length === 0
      ? { type: 'Polygon', coordinates: [first] }
      : { type: 'MultiPolygon', coordinates: [first, ...others].map((ring) => [ring]) };
  return { type: 'Feature', geometry };
};

/** The middle of an event's area, else its point. An event without either has no place. */
export const getCanterPosition = ({ polygon, longitude, latitude }: EventSelection): LngLat | undefined => {
  if (polygon?.length) return getAverageCoordinate(polygon.map(({ lon, lat }) => [lon, lat]));
  return typeof longitude === 'number' && typeof latitude === 'number' ? [longitude, latitude] : undefined;
};

/** The marker keys of the weather severities. Other events carry the key itself. */
const markerKeys: Readonly<Record<string, string>> = {
  General: 'unrated',
  Minor: 'low',
  Moderate: 'moderate',
  Severe: 'high',
  Extreme: 'extreme',
  Emergency: 'emergency',
};

const toDate = (time?: ServiceTime): string | undefined =>
  time ? formatTimeWithYearForMap(time) : undefined;

const getProperties = (event: EventSelection, markerKey: string): MapFeatureProperties => ({
  id: event.detailKey || event.id,
  isRIEvent: event.isRIEvent,
  // Community alerts tell no kind.
  icon: EventIconsNew[event.phenomena ?? '']?.name ?? (event.phenomena || 'genericNotice'),
  severity: EventMarkers[markerKey]?.name,
  severityColor: SeverityColors[markerKey],
  issueDate: toDate(event.issueTimeLocal),
  expirationDate: toDate(event.expireTimeLocal),
});

const getPointFeature = ({ radius }: EventSelection, coordinates: LngLat): MapFeature => ({
  type: 'Feature',
  geometry: { type: 'Point', coordinates },
  ...(radius && { properties: { radius } }),
});

/** What the map draws for an event: a marker, which can have a circle, and an area. */
export const mapToPolygon = (event: EventSelection): EventFeatures => {
  const { phenomena = '', alertType, isRIEvent } = event;
  const severity = markerKeys[event.severity ?? ''] ?? event.severity ?? '';
  const center = getCanterPosition(event);
  const area = getAreaFeature(event);
  return {
    phenomena,
    severity,
    isRIEvent,
    longitude: center?.[0],
    latitude: center?.[1],
    properties: getProperties(event, severity),
    features: [...(center ? [getPointFeature(event, center)] : []), ...(area ? [area] : [])],
    hasMarker: Boolean(severity && (phenomena || communityKinds.includes(alertType))),
  };
};

const toEntry = (
  { hasMarker: _hasMarker, ...event }: EventFeatures,
  { type, geometry, properties }: MapFeature,
  collectionType: CollectionType,
): MapFeature => ({
  ...event,
  type,
  geometry,
  properties: { ...event.properties, ...properties, collectionType },
});

/** Files what is drawn for an event into the given buckets. Returns the last bucket that got something. */
const setCollectionType = (data: PolygonData, event: EventFeatures): CollectionType | undefined => {
  const { id } = event.properties;
  if (!id) return undefined;
  const marker = event.hasMarker && event.features.find(({ geometry }) => geometry?.type === 'Point');
  const drawn = {
    marker,
    radius: marker && marker.properties?.radius ? marker : undefined,
    polygon: event.features.find(({ geometry }) => geometry && geometry.type !== 'Point'),
  };
  let last: CollectionType | undefined;
  for (const bucket of ['marker', 'radius', 'polygon'] as const) {
    const feature = drawn[bucket];
    if (!feature) continue;
    data[bucket][id] = toEntry(event, feature, bucket);
    last = bucket;
  }
  return last;
};

/**
 * Builds the features of many events at once, for one change of the map. Each event comes back with the bucket
 * under which it can be selected.
 */
export const toMapFeatures = <Event extends EventSelection>(events: readonly Event[]) => {
  const data: PolygonData = { marker: {}, radius: {}, polygon: {} };
  const drawn = events.map((event) => ({
    ...event,
    collectionType: setCollectionType(data, mapToPolygon(event)),
  }));
  return { data, drawn };
};
