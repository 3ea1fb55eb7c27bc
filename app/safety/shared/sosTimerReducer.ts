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

export const setSOSTimerRun = makeActionCreator<[eventTimer: EventTimer]>(
  SOSTimerAction.RUN_TIMER,
  'payload',
);
export const stopSOSTimerRun = makeActionCreator(SOSTimerAction.STOP_TIMER);

export const sosTimerReducer = createReducer(initialState, {
  [SOSTimerAction.RUN_TIMER]: (state, { payload }: { payload: EventTimer }) => ({
    ...state,
    isRun: true,
    ...payload,
  }),
  [SOSTimerAction.STOP_TIMER]: () => initialState,
});
