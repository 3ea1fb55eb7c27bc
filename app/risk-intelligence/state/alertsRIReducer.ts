import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { RawRecord } from '../../core/utils/readRecord';

/** As the service tells them. */
export interface AlertsRIState {
  events: readonly RawRecord[];
  checkins: readonly RawRecord[];
  panics: readonly RawRecord[];
}

const initialState: AlertsRIState = { events: [], checkins: [], panics: [] };

export interface AlertsRIActions {
  ADD_ALERT_EVENTS_RI: { payload: readonly RawRecord[] };
  CLEAR_ALERT_EVENTS_RI: object;
  ADD_ALERT_CHECKINS_RI: { payload: readonly RawRecord[] };
  CLEAR_ALERT_CHECKINS_RI: object;
  ADD_ALERT_PANICS_RI: { payload: readonly RawRecord[] };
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

/** What is urgent in the organisation. */
export const alertsRIReducer = createReducer<AlertsRIState, AlertsRIActions>(initialState)({
  ADD_ALERT_EVENTS_RI: into('events'),
  CLEAR_ALERT_EVENTS_RI: (state) => ({ ...state, events: [] }),
  ADD_ALERT_CHECKINS_RI: into('checkins'),
  CLEAR_ALERT_CHECKINS_RI: (state) => ({ ...state, checkins: [] }),
  ADD_ALERT_PANICS_RI: into('panics'),
  CLEAR_ALERT_PANICS_RI: (state) => ({ ...state, panics: [] }),
});
