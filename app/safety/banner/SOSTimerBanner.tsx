import { useEffect } from 'react';

import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { Time } from '../../core/utils/dayjs';
import { useObservable } from '../../core/utils/observable';
import { localeStrings } from '../../localization/localeStrings';
import { changing, finishTimer } from '../timer/sosTimerService';
import { describeTimeLeft } from '../timer/timerTime';
import { useTimeLeft } from '../timer/useTimeLeft';
import { SOSBanner } from './SOSBanner';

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
