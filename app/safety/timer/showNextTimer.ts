import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import type { EventTimer } from '../types';
import { getActiveTimers } from './getActiveTimers';
import { keepTimer } from './keepTimer';
import { isOver } from './timerTime';

/**
 * The service may still have another timer, from another phone or from a start whose answer was lost: that one shows when
 * the last one has ended or was stopped.
 */
export const showNextTimer =
  (last: EventTimer): AppThunk<Promise<unknown>> =>
  (dispatch, getState) =>
    attempt('SOS TIMER', async () => {
      const timers = (await getActiveTimers()) ?? [];
      const next = timers.findLast((each) => each.eventTimerId !== last.eventTimerId && !isOver(each));
      if (next && !getState().sosTimerReducer.isRun) await dispatch(keepTimer(next));
    });
