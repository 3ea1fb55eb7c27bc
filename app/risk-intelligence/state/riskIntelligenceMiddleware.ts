import { isAction, type Middleware, type UnknownAction } from 'redux';

import { removeDataToPolygon } from '../../dashboard/shared/mapReducer';
import { clearRITravelItineraries } from '../../travel/shared/travelRIReducer';
import { clearEventsRI, type EventsRIActions, type EventsRIState } from '../shared/eventsRIReducer';
import type { ProfileRIActions } from '../shared/profileRIReducer';
import type { RIMapEvent, RIRealtimeEvent } from '../types';
import { clearAlertCheckinsRI, clearAlertEventsRI, clearAlertPanicsRI } from './alertsRIReducer';
import { clearContactListRI, clearMappableContactListRI } from './contactsRIReducer';
import { clearFacilitiesRI } from './facilitiesRIReducer';
import { clearRealTimeFilterRI } from './filtersRIReducer';

const RIEventMapper = ({ id, severity, labels, location }: RIRealtimeEvent): RIMapEvent => ({
  isRIEvent: true,
  severity,
  phenomena: labels?.[0]?.id,
  longitude: location.lon,
  latitude: location.lat,
  id,
  detailKey: id,
});

const mostEvents = 1000;

const timeOf = ({ event_ts_details }: RIRealtimeEvent): number => Number(event_ts_details?.ts) || 0;

/** The newest events by id. The newest come last, so that of two states of one event the newer one stays. */
const keepNewest = (events: RIRealtimeEvent[]): Record<string, RIMapEvent> => {
  const newest = [...events].sort((a, b) => timeOf(a) - timeOf(b)).slice(-mostEvents);
  return Object.fromEntries(newest.map((event) => [event.id, RIEventMapper(event)]));
};

const clearEverything = [
  clearAlertEventsRI,
  clearAlertCheckinsRI,
  clearAlertPanicsRI,
  clearEventsRI,
  clearFacilitiesRI,
  clearRealTimeFilterRI,
  clearContactListRI,
  clearMappableContactListRI,
  clearRITravelItineraries,
];

type State = { eventsRIReducer: EventsRIState };

/** What has to happen in other slices before an action goes on. */
const getConsequences = ({ type, payload }: UnknownAction, state: State): UnknownAction[] => {
  switch (type as keyof (EventsRIActions & ProfileRIActions)) {
    case 'DELETE_EVENTS_RI':
      return [removeDataToPolygon((payload as RIRealtimeEvent).id)];
    case 'CLEAR_EVENTS_RI':
      // The features of other sources stay on the map.
      return [removeDataToPolygon(Object.keys(state.eventsRIReducer.events))];
    case 'CLEAR_RI_PROFILE':
      return clearEverything.map((clear) => clear());
    default:
      return [];
  }
};

/** The service's events in the form that the slice keeps. */
const translate = (action: UnknownAction): UnknownAction => {
  switch (action.type as keyof EventsRIActions) {
    case 'ADD_EVENTS_RI':
      return { ...action, payload: keepNewest(action.payload as RIRealtimeEvent[]) };
    case 'CREATE_EVENTS_RI':
    case 'UPDATE_EVENTS_RI':
      return { ...action, payload: RIEventMapper(action.payload as RIRealtimeEvent) };
    default:
      return action;
  }
};

export const riskIntelligenceMiddleware: Middleware<object, State> =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    if (!isAction(action)) return next(action);
    getConsequences(action as UnknownAction, getState()).forEach((consequence) => dispatch(consequence));
    return next(translate(action as UnknownAction));
  };
