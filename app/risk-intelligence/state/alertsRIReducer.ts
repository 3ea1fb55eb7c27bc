import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';

/** The lists of the alerts socket, as received. */
export interface AlertsRIState {
  events: unknown[];
  checkins: unknown[];
  panics: unknown[];
}

const initialState: AlertsRIState = { events: [], checkins: [], panics: [] };

export interface AlertsRIActions {
  ADD_ALERT_EVENTS_RI: { payload: unknown[] };
  CLEAR_ALERT_EVENTS_RI: object;
  ADD_ALERT_CHECKINS_RI: { payload: unknown[] };
  CLEAR_ALERT_CHECKINS_RI: object;
  ADD_ALERT_PANICS_RI: { payload: unknown[] };
  CLEAR_ALERT_PANICS_RI: object;
}

const action = makeActionCreator<AlertsRIActions>();

export const addAlertEventsRI = action('ADD_ALERT_EVENTS_RI', 'payload');
export const clearAlertEventsRI = action('CLEAR_ALERT_EVENTS_RI');
export const addAlertCheckinsRI = action('ADD_ALERT_CHECKINS_RI', 'payload');
export const clearAlertCheckinsRI = action('CLEAR_ALERT_CHECKINS_RI');
export const addAlertPanicsRI = action('ADD_ALERT_PANICS_RI', 'payload');
export const clearAlertPanicsRI = action('CLEAR_ALERT_PANICS_RI');

const into = payloadInto<AlertsRIState>();

export const alertsRIReducer = createReducer<AlertsRIState, AlertsRIActions>(initialState)({
  ADD_ALERT_EVENTS_RI: into('events'),
  CLEAR_ALERT_EVENTS_RI: (state) => ({ ...state, events: [] }),
  ADD_ALERT_CHECKINS_RI: into('checkins'),
  CLEAR_ALERT_CHECKINS_RI: (state) => ({ ...state, checkins: [] }),
  ADD_ALERT_PANICS_RI: into('panics'),
  CLEAR_ALERT_PANICS_RI: (state) => ({ ...state, panics: [] }),
});
