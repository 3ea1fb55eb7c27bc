import { useEffect } from 'react';

import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { Time } from '../../core/utils/dayjs';
import { useObservable } from '../../core/utils/observable';
import { localeStrings } from '../../localization/localeStrings';
import { changing, finishTimer } from '../timer/sosTimerService';
import { getHoursAndMinutes } from '../timer/timerTime';
import { useTimeLeft } from '../timer/useTimeLeft';
import { SOSBanner } from './SOSBanner';

/** The seconds count only in the last hour. */
export const describeTimeLeft = (milliseconds: number): string => {
  const [hours, minutes, seconds] = getHoursAndMinutes(Math.max(milliseconds, 0));
  const parts = [hours > 0 && `${hours} Hours`, minutes > 0 && `${minutes} Minutes`];
  const last = hours === 0 && seconds > 0 && `${seconds} Seconds`;
  return [...parts, last, 'Remaining'].filter(Boolean).join(' ');
};

/** Whether a stop, or an SOS that stops the timer, waits for its answer. */
const useIsUnderWay = (timerId: string): boolean => {
  const isStopping = useObservable(changing).includes(timerId);
  const isCalling = useAppSelector(({ sosReducer: sos }) => sos.isSOSSent && !sos.isSOSTaken);
  return isStopping || isCalling;
};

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
