import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { LngLat } from '../../core/utils/geodesy';
import type { RIFeedEvent, RIFeedMapEvent, RIMapEvent, RIRealtimeEvent, RIRecentEvent } from '../types';
import type { RiskLineActions } from './riskLineReducer';

export interface EventsRIState {
  /** The real-time events by id; an event of the proximity feed stands there as its details alone. */
  events: Record<string, RIMapEvent | { details: RIFeedEvent }>;
  /** Nothing sets it. */
  eventDetails: null;
  /** The latest events of the searched country, null after a failed load. */
  recentEvents: RIRecentEvent[] | null;
  isLoading: boolean;
  countryCount: number;
  proximityFeedEvents: RIFeedMapEvent[];
  /** The last load of the proximity feed brought no answer; the events are those of the load before. */
  hasFeedFailed: boolean;
  recentEventPosition: LngLat | [];
}

const initialState: EventsRIState = {
  events: {},
  eventDetails: null,
  recentEvents: [],
  isLoading: false,
  countryCount: 0,
  proximityFeedEvents: [],
  hasFeedFailed: false,
  recentEventPosition: [],
};

export interface EventsRIActions {
  ADD_EVENTS_RI: { payload: RIRealtimeEvent[] };
  CREATE_EVENTS_RI: { payload: RIRealtimeEvent };
  UPDATE_EVENTS_RI: { payload: RIRealtimeEvent };
  DELETE_EVENTS_RI: { payload: { id: string } };
  CLEAR_EVENTS_RI: object;
  ADD_DETAILS_RI: { payload: RIFeedEvent };
  CLEAR_EVENT_DETAILS_RI: object;
  SET_RECENT_EVENTS_RI: { payload: RIRecentEvent[] };
  CLEAR_RECENT_EVENTS_RI: object;
  SET_EVENTS_LOADER: { payload: boolean };
  SET_COUNTRY_EVENTS_COUNT_RI: { payload: number };
  GET_PROXIMITY_FEED: { payload: RIFeedMapEvent[] };
  PROXIMITY_FEED_FAILED: object;
  ADD_PROXIMITY_FEED_TO_EVENT: { payload: RIFeedEvent };
  RECENT_EVENT_POSITION: { payload: LngLat };
}

const action = makeActionCreator<EventsRIActions>();

/** These three take the service's events; `riskIntelligenceMiddleware` turns them into map events on their way here. */
export const addEventsRI = action('ADD_EVENTS_RI', 'payload');
export const createEventRI = action('CREATE_EVENTS_RI', 'payload');
export const updateEventRI = action('UPDATE_EVENTS_RI', 'payload');
export const deleteEventRI = action('DELETE_EVENTS_RI', 'payload');
export const clearEventsRI = action('CLEAR_EVENTS_RI');
export const addDetailsRI = action('ADD_DETAILS_RI', 'payload');
export const clearEventDetailsRI = action('CLEAR_EVENT_DETAILS_RI');
export const setRecentEventsRI = action('SET_RECENT_EVENTS_RI', 'payload');
export const clearRecentEventsRI = action('CLEAR_RECENT_EVENTS_RI');
export const setEventsLoader = action('SET_EVENTS_LOADER', 'payload');
export const setCountryEventsCountRI = action('SET_COUNTRY_EVENTS_COUNT_RI', 'payload');
export const getProximityFeedEvents = action('GET_PROXIMITY_FEED', 'payload');
export const proximityFeedFailed = action('PROXIMITY_FEED_FAILED');
export const addProximityFeedToEvent = action('ADD_PROXIMITY_FEED_TO_EVENT', 'payload');
export const setRecentEventPosition = action('RECENT_EVENT_POSITION', 'payload');

/** What arrives: `riskIntelligenceMiddleware` has turned the service's events into map events. */
interface Arriving
  extends
    Omit<EventsRIActions, 'ADD_EVENTS_RI' | 'CREATE_EVENTS_RI' | 'UPDATE_EVENTS_RI'>,
    Pick<RiskLineActions, 'ADD_SELECTED_COUNTRY'> {
  ADD_EVENTS_RI: { payload: EventsRIState['events'] };
  CREATE_EVENTS_RI: { payload: RIMapEvent };
  UPDATE_EVENTS_RI: { payload: RIMapEvent };
}

const into = payloadInto<EventsRIState>();

/** The events that the map has from the proximity feed alone. */
export const listFeedOnly = ({ events }: EventsRIState): EventsRIState['events'] =>
  Object.fromEntries(Object.entries(events).filter(([, event]) => !('isRIEvent' in event)));

const putEvent = (state: EventsRIState, { payload }: { payload: RIMapEvent }): EventsRIState => ({
  ...state,
  events: { ...state.events, [payload.id]: payload },
});

const removeEvent = (state: EventsRIState, { payload }: { payload: { id: string } }): EventsRIState => {
  const { [payload.id]: _removed, ...events } = state.events;
  return { ...state, events };
};

const putDetails = (state: EventsRIState, { payload }: { payload: RIFeedEvent }): EventsRIState => ({
  ...state,
  events: { ...state.events, [payload.id]: { ...state.events[payload.id], details: payload } },
});

export const eventsRIReducer = createReducer<EventsRIState, Arriving>(initialState)({
  // What only the proximity feed has told is no part of the real-time service's list.
  ADD_EVENTS_RI: (state, { payload }) => ({ ...state, events: { ...listFeedOnly(state), ...payload } }),
  CREATE_EVENTS_RI: putEvent,
  UPDATE_EVENTS_RI: putEvent,
  DELETE_EVENTS_RI: removeEvent,
  CLEAR_EVENTS_RI: (state) => ({ ...state, events: listFeedOnly(state) }),
  ADD_DETAILS_RI: putDetails,
  SET_RECENT_EVENTS_RI: into('recentEvents'),
  CLEAR_RECENT_EVENTS_RI: (state) => ({ ...state, recentEvents: null }),
  // The former country's events must not stand under the name of the new one.
  ADD_SELECTED_COUNTRY: (state) => ({ ...state, recentEvents: [] }),
  SET_EVENTS_LOADER: into('isLoading'),
  SET_COUNTRY_EVENTS_COUNT_RI: into('countryCount'),
  GET_PROXIMITY_FEED: (state, { payload }) => ({
    ...state,
    proximityFeedEvents: payload,
    hasFeedFailed: false,
  }),
  PROXIMITY_FEED_FAILED: (state) => ({ ...state, hasFeedFailed: true }),
  ADD_PROXIMITY_FEED_TO_EVENT: (state, { payload }) => ({
    ...state,
    events: { ...state.events, [payload.id]: { details: payload } },
  }),
  RECENT_EVENT_POSITION: into('recentEventPosition'),
});
