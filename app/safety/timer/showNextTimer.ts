import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import type { EventTimer } from '../types';
import { getActiveTimers } from './getActiveTimers';
import { keepTimer } from './keepTimer';
import { endOf, isOver } from './timerTime';

/**
 * The service may have another timer, from another phone or from a start whose answer was lost. Of all that run, the one that
 * ends first shows: also when `last` has ended or was stopped.
 */
export const showNextTimer =
  (last?: EventTimer): AppThunk<Promise<unknown>> =>
  (dispatch, getState) =>
    attempt('SOS TIMER', async () => {
      const before = getState().sosTimerReducer;
      const timers = (await getActiveTimers()) ?? [];
      const next = timers.find((each) => each.eventTimerId !== last?.eventTimerId && !isOver(each));
      const shown = getState().sosTimerReducer;
      // One that was started or stopped meanwhile is newer than the answer.
      if (shown !== before) return;
      if (next && (!shown.isRun || endOf(next) < endOf(shown))) await dispatch(keepTimer(next));
    });
