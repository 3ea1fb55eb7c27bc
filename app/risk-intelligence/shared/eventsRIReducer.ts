import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { RIFeedEvent, RIFeedMapEvent, RIMapEvent, RIRealtimeEvent, RIRecentEvent } from '../types';
import type { RiskLineActions } from './riskLineReducer';

export interface EventsRIState {
  /** The real-time events by id; an event of the proximity feed stands there as its details alone. */
  events: Record<string, (RIMapEvent & { details?: RIFeedEvent }) | { details: RIFeedEvent }>;
  /** The latest events of the searched country, null after a failed load. */
  recentEvents: RIRecentEvent[] | null;
  isLoading: boolean;
  countryCount: number;
  proximityFeedEvents: RIFeedMapEvent[];
}

const initialState: EventsRIState = {
  events: {},
  recentEvents: [],
  isLoading: false,
  countryCount: 0,
  proximityFeedEvents: [],
};

export interface EventsRIActions {
  ADD_EVENTS_RI: { payload: RIRealtimeEvent[] };
  CREATE_EVENTS_RI: { payload: RIRealtimeEvent };
  UPDATE_EVENTS_RI: { payload: RIRealtimeEvent };
  DELETE_EVENTS_RI: { payload: { id: string } };
  CLEAR_EVENTS_RI: object;
  ADD_DETAILS_RI: { payload: RIFeedEvent };
  SET_RECENT_EVENTS_RI: { payload: RIRecentEvent[] };
  CLEAR_RECENT_EVENTS_RI: object;
  SET_EVENTS_LOADER: { payload: boolean };
  SET_COUNTRY_EVENTS_COUNT_RI: { payload: number };
  GET_PROXIMITY_FEED: { payload: RIFeedMapEvent[] };
  ADD_PROXIMITY_FEED_TO_EVENT: { payload: RIFeedEvent };
}

const action = makeActionCreator<EventsRIActions>();

/** These three take the service's events; `riskIntelligenceMiddleware` turns them into map events on their way here. */
export const addEventsRI = action('ADD_EVENTS_RI', 'payload');
export const createEventRI = action('CREATE_EVENTS_RI', 'payload');
export const updateEventRI = action('UPDATE_EVENTS_RI', 'payload');
export const deleteEventRI = action('DELETE_EVENTS_RI', 'payload');
export const clearEventsRI = action('CLEAR_EVENTS_RI');
export const addDetailsRI = action('ADD_DETAILS_RI', 'payload');
export const setRecentEventsRI = action('SET_RECENT_EVENTS_RI', 'payload');
export const clearRecentEventsRI = action('CLEAR_RECENT_EVENTS_RI');
export const setEventsLoader = action('SET_EVENTS_LOADER', 'payload');
export const setCountryEventsCountRI = action('SET_COUNTRY_EVENTS_COUNT_RI', 'payload');
export const getProximityFeedEvents = action('GET_PROXIMITY_FEED', 'payload');
export const addProximityFeedToEvent = action('ADD_PROXIMITY_FEED_TO_EVENT', 'payload');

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

/** The service tells what has changed in short: the text may have changed, too, and is asked for with its sources. */
const putEvent = (state: EventsRIState, { payload }: { payload: RIMapEvent }): EventsRIState => {
  const { severity, phenomena, longitude, latitude } = payload;
  const { details } = { details: undefined, ...state.events[payload.id] };
  const change = <Event extends RIFeedEvent>(event: Event): Event => ({
    ...event,
    ...{ severity, phenomena, longitude, latitude, sources: undefined },
  });
  return {
    ...state,
    events: { ...state.events, [payload.id]: { ...payload, ...(details && { details: change(details) }) } },
    proximityFeedEvents: state.proximityFeedEvents.map((event) =>
      event.id === payload.id ? change(event) : event,
    ),
  };
};

const removeEvent = (state: EventsRIState, { payload }: { payload: { id: string } }): EventsRIState => {
  const { [payload.id]: _removed, ...events } = state.events;
  return {
    ...state,
    events,
    proximityFeedEvents: state.proximityFeedEvents.filter(({ id }) => id !== payload.id),
  };
};

const putDetails = (state: EventsRIState, { payload }: { payload: RIFeedEvent }): EventsRIState => ({
  ...state,
  events: { ...state.events, [payload.id]: { ...state.events[payload.id], details: payload } },
});

/** A report that has just come is newer than what was known of its event. */
const withoutDetails = (
  events: EventsRIState['events'],
  reports: readonly RIFeedMapEvent[],
): EventsRIState['events'] => {
  const renewed = new Set(reports.map(({ id }) => id));
  const forget = ([id, event]: [string, EventsRIState['events'][string]]) => {
    const { details: _former, ...live } = { details: undefined, ...event };
    return [id, renewed.has(id) && 'isRIEvent' in event ? live : event];
  };
  return Object.fromEntries(Object.entries(events).map(forget)) as EventsRIState['events'];
};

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
    events: withoutDetails(state.events, payload),
    proximityFeedEvents: payload,
  }),
  ADD_PROXIMITY_FEED_TO_EVENT: (state, { payload }) => ({
    ...state,
    events: { ...state.events, [payload.id]: { details: payload } },
  }),
});
