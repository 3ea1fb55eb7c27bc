import type { EventSelection, PolygonData } from '../types';
import { mapToPolygon } from './mapToPolygon';
import { setCollectionType } from './setCollectionType';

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
