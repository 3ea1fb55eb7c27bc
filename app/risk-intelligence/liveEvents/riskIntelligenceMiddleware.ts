import { type Dispatch, isAction, type Middleware, type UnknownAction } from 'redux';

import { addListToPolygon, removeDataToPolygon } from '../../map/shared/mapReducer';
import { toMapFeatures } from '../../map/shared/toMapFeatures';
import { clearRITravelItineraries } from '../../travel/shared/travelRIReducer';
import { clearEventsRI, type EventsRIActions, type EventsRIState } from '../shared/eventsRIReducer';
import { clearAlertCheckinsRI, clearAlertEventsRI, clearAlertPanicsRI } from '../state/alertsRIReducer';
import { clearContactListRI, clearMappableContactListRI } from '../state/contactsRIReducer';
import { clearFacilitiesRI } from '../state/facilitiesRIReducer';
import { clearRealTimeFilterRI } from '../state/filtersRIReducer';
import type { ProfileRIActions } from '../state/profileRIReducer';
import type { RIMapEvent, RIRealtimeEvent } from '../types';

const RIEventMapper = ({ id, severity, labels, location }: RIRealtimeEvent): RIMapEvent => ({
  isRIEvent: true,
  severity,
  phenomena: labels?.[0]?.id,
  longitude: location?.lon,
  latitude: location?.lat,
  id,
  detailKey: id,
});

const mostEvents = 1000;

const timeOf = ({ event_ts_details }: RIRealtimeEvent): number => Number(event_ts_details?.ts) || 0;

/** The newest events, each once. The newest come last, so that of two states of one event the newer one stays. */
const keepNewest = (events: RIRealtimeEvent[]): RIRealtimeEvent[] => {
  const newest = [...events].sort((a, b) => timeOf(a) - timeOf(b)).slice(-mostEvents);
  return [...new Map(newest.map((event) => [event.id, event])).values()];
};

type State = { eventsRIReducer: EventsRIState };

/** What has to happen in other slices before an action goes on. */
const getConsequences = ({ type, payload }: UnknownAction, state: State): UnknownAction[] => {
  switch (type as keyof (EventsRIActions & ProfileRIActions)) {
    // What an event was drawn as goes, too, when it changes.
    case 'UPDATE_EVENTS_RI':
    case 'DELETE_EVENTS_RI':
      return [removeDataToPolygon((payload as RIRealtimeEvent).id)];
    case 'ADD_EVENTS_RI':
    case 'CLEAR_EVENTS_RI': {
      // The features of other sources stay on the map.
      const { events } = state.eventsRIReducer;
      return [removeDataToPolygon(Object.keys(events).filter((id) => 'isRIEvent' in (events[id] ?? {})))];
    }
    case 'CLEAR_RI_PROFILE':
      return [
        clearAlertEventsRI(),
        clearAlertCheckinsRI(),
        clearAlertPanicsRI(),
        clearEventsRI(),
        clearFacilitiesRI(),
        clearRealTimeFilterRI(),
        clearContactListRI(),
        clearMappableContactListRI(),
        clearRITravelItineraries(),
      ];
    default:
      return [];
  }
};

/** Puts the service's events on the map, and turns them into what the slice keeps. */
const translate = (action: UnknownAction, dispatch: Dispatch): UnknownAction => {
  const take = (events: RIRealtimeEvent[]): RIMapEvent[] => {
    const { data, drawn } = toMapFeatures(events.map(RIEventMapper));
    dispatch(addListToPolygon(data));
    return drawn;
  };
  switch (action.type as keyof EventsRIActions) {
    case 'ADD_EVENTS_RI': {
      const events = take(keepNewest(action.payload as RIRealtimeEvent[]));
      return { ...action, payload: Object.fromEntries(events.map((event) => [event.id, event])) };
    }
    case 'CREATE_EVENTS_RI':
    case 'UPDATE_EVENTS_RI':
      return { ...action, payload: take([action.payload as RIRealtimeEvent])[0] };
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
    return next(translate(action as UnknownAction, dispatch));
  };
