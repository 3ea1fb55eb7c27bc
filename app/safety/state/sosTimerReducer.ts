import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { EventTimer } from '../types';

/** The running timer with every field that the service gives it. */
export interface SOSTimerState extends EventTimer {
  isRun: boolean;
}

const initialState: SOSTimerState = {
  isRun: false,
  eventTimerId: '',
  timeStampStart: '',
  timeStampEnd: '',
  timeZoneStr: '',
  eventTimerType: 1,
};

export const SOSTimerAction = Object.freeze({ RUN_TIMER: 'RUN_TIMER', STOP_TIMER: 'STOP_TIMER' });

export interface SosTimerActions {
  RUN_TIMER: { payload: EventTimer };
  STOP_TIMER: object;
}

const action = makeActionCreator<SosTimerActions>();

export const setSOSTimerRun = action(SOSTimerAction.RUN_TIMER, 'payload');
export const stopSOSTimerRun = action(SOSTimerAction.STOP_TIMER);

export const sosTimerReducer = createReducer<SOSTimerState, SosTimerActions>(initialState)({
  [SOSTimerAction.RUN_TIMER]: (state, { payload }) => ({
    ...state,
    isRun: true,
    ...payload,
  }),
  [SOSTimerAction.STOP_TIMER]: () => initialState,
});
