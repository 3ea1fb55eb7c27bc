/*
 * Sorts an event's features into the marker, radius and polygon buckets under the event's id. It
 * writes into the `data` it is given, so many events can share one set of buckets.
 */
import type { CollectionType, EventFeatures, MapFeature, PolygonData } from '../types';

/**
 * A feature's own properties win over the event's, and the bucket's name wins over both.
 */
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
export const setCollectionType = (data: PolygonData, event: EventFeatures): CollectionType | undefined => {
  const { id } = event.properties;
  if (!id) return undefined;
  // Without a marker there is no circle either.
  const marker = event.hasMarker && event.features.find(({ geometry }) => geometry?.type === 'Point');
  const drawn = {
    marker,
    radius: marker && marker.properties?.radius ? marker : undefined,
    polygon: event.features.find(({ geometry }) => geometry?.type === 'Polygon'),
  };
  let last: CollectionType | undefined;
  // The order decides the answer: a marker with an area gives 'polygon'.
  for (const bucket of ['marker', 'radius', 'polygon'] as const) {
    const feature = drawn[bucket];
    if (!feature) continue;
    data[bucket][id] = toEntry(event, feature, bucket);
    last = bucket;
  }
  return last;
};
