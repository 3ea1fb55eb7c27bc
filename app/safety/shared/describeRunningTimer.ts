import type { RootState } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { describeTimeLeft, getTimeForTimer } from '../timer/timerTime';

/** For whoever signs out: the service counts on, and calls for help at the end. */
export const describeRunningTimer = ({ sosTimerReducer: timer }: RootState): string | undefined =>
  timer.isRun
    ? `${localeStrings.vizeZiduvWillActivateIn}\n${describeTimeLeft(getTimeForTimer(timer))}`
    : undefined;
