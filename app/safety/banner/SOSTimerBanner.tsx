import { useEffect } from 'react';

import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { Time } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { findCall } from '../sos/readSOS';
import { finishTimer, isChanging } from '../timer/sosTimerService';
import { describeTimeLeft } from '../timer/timerTime';
import { useTimeLeft } from '../timer/useTimeLeft';
import { SOSBanner } from './SOSBanner';

/** Whether a stop, or a call for help that stops the timer, waits for its answer. */
const useIsUnderWay = (timerId: string): boolean =>
  useAppSelector((state) => isChanging(state, timerId) || findCall(state, 'sos')?.fate === 'underWay');

/** Counts down to the end of the running timer. The alert itself is the service's work. */
export const SOSTimerBanner = () => {
  const dispatch = useAppDispatch();
  const timer = useAppSelector((state) => state.sosTimerReducer);
  const timeLeft = useTimeLeft(timer);
  const isUnderWay = useIsUnderWay(timer.eventTimerId);
  const hasEnded = timeLeft < Time.second;
  useEffect(() => {
    if (hasEnded && timer.isRun) void dispatch(finishTimer(timer));
  }, [dispatch, hasEnded, timer]);
  return (
    <SOSBanner
      id="txtSOSTimerBanner"
      editLabel={localeStrings.SOSTimer}
      isUnderWay={isUnderWay}
      onEditButtonPress={() => navigation.navigate(screenNames.SOSTimer)}
    >
      {describeTimeLeft(timeLeft)}
    </SOSBanner>
  );
};
