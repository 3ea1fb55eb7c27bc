import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { findCall } from '../sos/readSOS';
import { isChanging } from '../timer/sosTimerService';
import { describeTimeLeft } from '../timer/timerTime';
import { useTimeLeft } from '../timer/useTimeLeft';
import { SOSBanner } from './SOSBanner';

/** Whether a stop, or a call for help that stops the timer, waits for its answer. */
const useIsUnderWay = (timerId: string): boolean =>
  useAppSelector((state) => isChanging(state, timerId) || findCall(state, 'sos')?.fate === 'underWay');

/** Counts down to the end of the running timer. The alert itself is the service's work. */
export const SOSTimerBanner = () => {
  const timer = useAppSelector((state) => state.sosTimerReducer);
  const timeLeft = useTimeLeft(timer);
  const isUnderWay = useIsUnderWay(timer.eventTimerId);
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
