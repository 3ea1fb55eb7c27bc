import { currentStore } from '../../core/store/currentStore';
import { getFeedEventsSuccess } from '../../map/shared/eventFeedReducer';
import type { CommunityEvent } from '../types';

/** Puts an event into the feed, which draws its marker and area on the map: there it can be selected. */
export const showEventOnMap = (event: CommunityEvent): CommunityEvent => {
  currentStore.dispatch(getFeedEventsSuccess([event]));
  const drawn = currentStore.getState().eventFeedReducer.feedEvents[event.id];
  return { ...event, collectionType: drawn?.collectionType };
};
