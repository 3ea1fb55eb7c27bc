import { currentStore } from '../../core/store/currentStore';
import { addListToPolygon } from '../../dashboard/shared/mapReducer';
import { mapToPolygon } from '../../dashboard/shared/mapToPolygon';
import { setCollectionType } from '../../dashboard/shared/setCollectionType';
import type { PolygonData } from '../../dashboard/types';
import type { CommunityEvent } from '../types';

/** Puts the event's marker and area on the map, so that it can be selected there. */
export const showEventOnMap = (event: CommunityEvent): CommunityEvent => {
  const buckets: PolygonData = { marker: {}, radius: {}, polygon: {} };
  const collectionType = setCollectionType(buckets, mapToPolygon(event));
  currentStore.dispatch(addListToPolygon(buckets));
  return { ...event, collectionType };
};
