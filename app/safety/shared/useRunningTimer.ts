import { useAppSelector } from '../../core/store/useAppSelector';
import { Time } from '../../core/utils/dayjs';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { describeTimeLeft } from '../timer/timerTime';
import { useTimeLeft } from '../timer/useTimeLeft';

/** For people who sign out, or were signed out: the service counts on, and calls for help at the end. */
export const useRunningTimer = (): string | undefined => {
  const leftTimer = useAppSelector((state) => state.loginReducer.leftTimer);
  const current = useAppSelector((state) => state.sosTimerReducer);
  const timeLeft = useTimeLeft(leftTimer ?? current);
  if (!leftTimer && !current.isRun) return undefined;
  return timeLeft < Time.second
    ? localeStrings.riAnswerTitle
    : `${localeStrings.vizeZiduvWillActivateIn}\n${isolate(describeTimeLeft(timeLeft))}`;
};
