import type { CollectionType, EventFeatures, EventSelection, MapFeature, PolygonData } from '../types';
import { mapToPolygon } from './mapToPolygon';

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

/** Files what is drawn for an event into the given buckets. Answers the last bucket that got something. */
const setCollectionType = (data: PolygonData, event: EventFeatures): CollectionType | undefined => {
  const { id } = event.properties;
  if (!id) return undefined;
  const marker = event.hasMarker && event.features.find(({ geometry }) => geometry?.type === 'Point');
  const drawn = {
    marker,
    radius: marker && marker.properties?.radius ? marker : undefined,
    polygon: event.features.find(({ geometry }) => geometry?.type === 'Polygon'),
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
export const drawEvents = <Event extends EventSelection>(events: readonly Event[]) => {
  const data: PolygonData = { marker: {}, radius: {}, polygon: {} };
  const drawn = events.map((event) => ({
    ...event,
    collectionType: setCollectionType(data, mapToPolygon(event)),
  }));
  return { data, drawn };
};
