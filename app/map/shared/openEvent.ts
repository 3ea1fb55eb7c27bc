import { shallowEqual } from 'react-redux';

import { Constants } from '../../core/config/Constants';
import type { AppThunk, RootState } from '../../core/store/types';
import { useAppSelector } from '../../core/store/useAppSelector';
import { clearSelectedCountry } from '../../risk-intelligence/shared/riskLineReducer';
import type { RIRecentEvent } from '../../risk-intelligence/types';
import type { EventList, EventSelection, RIEventDetails } from '../types';
import { removeDataToPolygon, selectEventDetails } from './mapReducer';

const findReport = ({ eventsRIReducer }: RootState, key: string): EventSelection | undefined => {
  const { events, proximityFeedEvents } = eventsRIReducer;
  const { details, ...live } = { details: undefined, ...events[key] };
  const report = proximityFeedEvents.find(({ id }) => id === key);
  if (!report && !(key in events)) return undefined;
  return { ...report, ...details, ...live, id: key, detailKey: key, isRIEvent: true };
};

const describeRecentEvent = (event: RIRecentEvent): RIEventDetails => ({
  id: String(event.id),
  detailKey: '-1',
  isRIEvent: true,
  eventDescription: event.title,
  locationName: event.location_explanation,
  description: event.summary,
  severity: event.riskLevel,
  riskCategory: event.riskCategory,
  longitude: Number(event.longitude),
  latitude: Number(event.latitude),
  issueTimeLocal: event.sentOn,
  sources: [],
});

/** Every list that an event can be opened from, by the event's key there. */
export const lists: Readonly<
  Record<EventList, (state: RootState, key: string) => EventSelection | undefined>
> = {
  feed: ({ eventFeedReducer }, key) => eventFeedReducer.feedEvents[key],
  reports: findReport,
  recent: ({ eventsRIReducer }, key) => {
    const event = eventsRIReducer.recentEvents?.find(({ id }) => String(id) === key);
    return event && describeRecentEvent(event);
  },
};

const keyOf = ({ list, id, detailKey }: EventSelection): string =>
  (list === 'recent' ? id : detailKey || id) ?? '';

/** Over since nobody knows when. */
const ended = { expireTimeLocal: 1 };

/**
 * What is open on the map, as it is now: a card must not go on telling what was true when it was opened. A searched place
 * is in no list.
 */
export const findOpenEvent = (state: RootState): EventSelection | null => {
  const { eventDetails: opened } = state.mapReducer;
  if (!opened?.list) return opened;
  const current = lists[opened.list](state, keyOf(opened));
  const { list, collectionType, centerPoint, zoomLevel } = opened;
  if (current) return { ...current, list, collectionType, centerPoint, zoomLevel };
  // A feed that has come is whole: what it lacks was withdrawn. Of a report the service has to be asked.
  return list === 'feed' && state.knownReducer.communityEvents?.isKnown ? { ...opened, ...ended } : opened;
};

export const useOpenEvent = (): EventSelection | null => useAppSelector(findOpenEvent, shallowEqual);

export type OpenedEvent = EventSelection & { list: EventList };

/** Takes the searched place off the map. */
export const closePlace = (): AppThunk => (dispatch) => {
  dispatch(removeDataToPolygon([Constants.COUNTRY_POLYGON, Constants.COUNTRY_MARKER]));
  dispatch(clearSelectedCountry());
};

/** Opens an event in place of whatever the map shows. Its marker is set off, also where it has an area. */
export const openEvent =
  (event: OpenedEvent): AppThunk =>
  (dispatch) => {
    dispatch(closePlace());
    dispatch(selectEventDetails({ ...event, collectionType: 'marker' }));
  };

/** Whether the open event is listed no more. */
export const isOpenEventMissing = (state: RootState): boolean => {
  const { eventDetails: opened } = state.mapReducer;
  return !!opened?.list && !lists[opened.list](state, keyOf(opened));
};

/** The service knows an event no more that is still open. */
export const endOpenEvent =
  (key: string): AppThunk =>
  (dispatch, getState) => {
    const { eventDetails: opened } = getState().mapReducer;
    if (opened?.list && keyOf(opened) === key) dispatch(selectEventDetails({ ...opened, ...ended }));
  };
