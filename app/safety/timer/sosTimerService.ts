import { tellAlarm } from '../../components/dialogs/showModal';
import { showToast } from '../../components/toast/toasts';
import { StorageKeys } from '../../core/config/StorageKeys';
import { learn } from '../../core/known/learn';
import { askForBackgroundPosition } from '../../core/location/askForBackgroundPosition';
import { isRecent } from '../../core/location/LocationService';
import { clockGap, toPhoneTime } from '../../core/network/serviceClock';
import { change } from '../../core/sent/keepSent';
import { send } from '../../core/sent/sent';
import type { Sent } from '../../core/sent/types';
import { readStoredJson } from '../../core/settings/readStoredJson';
import type { AppThunk, RootState } from '../../core/store/types';
import { attempt, attemptEach } from '../../core/utils/attempt';
import { formatLongDateAndTime } from '../../core/utils/dateTimeUtils';
import { dayjs, Time } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { localNotifications } from '../../platform/messages/localNotifications';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { clearTimer, clearUpdateLocationInterval, reminderId } from '../shared/endSOSTimer';
import { stopSOSTimerRun } from '../state/sosTimerReducer';
import type { EventTimer, RecentTimer } from '../types';
import { getActiveTimers, hasEnded } from './getActiveTimers';
import { keepTimer } from './keepTimer';
import { cashRecentTimer } from './recentTimers';
import { showNextTimer } from './showNextTimer';
import { endOf, getTimeForTimer, isOver } from './timerTime';

/** Whether the service hasn't answered yet to the start of a timer; or, with the id of one, to its stop. */
export const isChanging = ({ sentReducer }: RootState, timerId?: string): boolean =>
  sentReducer.mine.some(
    ({ kind, fate, content }) =>
      fate === 'underWay' &&
      (timerId ? kind === 'stopTimer' && content.eventTimerId === timerId : kind === 'startTimer'),
  );

/** Until the next report, help would go to where the phone was then. */
const tellOldPosition = (): AppThunk => (_dispatch, getState) => {
  const { phone } = getState().geoLocationReducer;
  if (phone && !isRecent(phone.takenAt))
    showToast('error', `${localeStrings.locationText} ${dayjs(phone.takenAt).fromNow()}`);
};

/** Starts an SOS timer. Another press meanwhile, maybe on another screen, changes nothing. */
export const runTimer =
  ({ hour, minute }: RecentTimer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isChanging(getState())) return;
    const time = { hour, minute };
    const what = localeStrings.startTimer;
    // Nobody wants one that begins much later than they have pressed.
    const wish = { subject: 'startTimer', isUrgent: true, lastsMs: Time.minute };
    if ((await dispatch(send('startTimer', { what, content: time, ...wish }))) !== 'taken') return;
    void dispatch(showNextTimer());
    dispatch(tellOldPosition());
    await attemptEach('SOS TIMER', [() => cashRecentTimer(time), askForBackgroundPosition]);
  };

/**
 * Stops an SOS timer. One that couldn't be stopped goes on being shown, since the service will raise its alert. When it
 * ends before the service has answered, the person hears at once that the alert may be out.
 */
export const cancelTimer =
  (timer: EventTimer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { eventTimerId } = timer;
    const isShown = getState().sosTimerReducer.eventTimerId === eventTimerId;
    // In its last second the timer may have left the screen: the person must still hear whether the stop came in time.
    if ((!isShown && !isOver(timer)) || isChanging(getState(), eventTimerId)) return;
    const subject = `stopTimer ${eventTimerId}`;
    const what = localeStrings.stopTimer;
    // Later the person may count on the timer again.
    const lastsMs = 10 * Time.minute;
    await dispatch(send('stopTimer', { what, content: timer, subject, isUrgent: true, lastsMs }));
  };

/**
 * The alert that is out now settles what was said before about calls for help and about its timer. An SOS that nobody has yet
 * goes out all the same: it may know a newer place.
 */
const settleOthers =
  (end: number): AppThunk =>
  (dispatch, getState) => {
    const { accountId } = getState().sentReducer;
    const isSettled = ({ kind, fate, next, sentAt }: Sent) =>
      (kind === 'stopTimer' || (kind === 'sos' && next !== 'send')) && fate !== 'taken' && sentAt <= end;
    // They aren't called off: an SOS whose answer is still to come may say that it has arrived.
    const settle = (sent: Sent): Sent =>
      sent.accountId === accountId && isSettled(sent) ? { ...sent, isRead: true, isReplaced: true } : sent;
    void dispatch(change((all) => all.map(settle)));
  };

/** Says that a timer's alert is out, at each start until the person has read it. */
const tellAlert =
  (timer: EventTimer): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const end = endOf(timer);
    const id = `ended ${timer.eventTimerId}`;
    const forget = () =>
      attemptEach('SOS TIMER', [
        () => keyValueStorage.remove(StorageKeys.ENDED_TIMER),
        // Until then the reminder is all that a phone in the pocket says of it.
        () => localNotifications.removeDelivered([String(reminderId)]),
      ]);
    const { riAnswerTitle: title, SOSTimer: description } = localeStrings;
    dispatch(settleOthers(toPhoneTime(end)));
    const description2 = formatLongDateAndTime(end);
    dispatch(tellAlarm({ id, title, description, description2, onRead: () => void forget() }));
    const record = JSON.stringify(timer);
    await attempt('SOS TIMER', () => keyValueStorage.set(StorageKeys.ENDED_TIMER, record));
  };

/** The time has run out. The service raises the alert, and the person reads so, unless a stop may still arrive. */
export const finishTimer =
  (timer: EventTimer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = getState().sosTimerReducer;
    const isMisjudged = isOver(timer) && !(await hasEnded(timer));
    if (getState().sosTimerReducer !== before) return;
    if (isMisjudged) {
      await dispatch(keepTimer(timer));
      return void dispatch(restoreSOSTimer());
    }
    dispatch(stopSOSTimerRun());
    if (isChanging(getState(), timer.eventTimerId)) await clearTimer();
    else {
      await dispatch(tellAlert(timer));
      await clearUpdateLocationInterval();
    }
    void dispatch(showNextTimer(timer));
  };

/** The timer as the phone has kept it: it shows before the service has answered, and without a network. */
export const showStoredTimer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const ended = await readStoredJson<EventTimer>(StorageKeys.ENDED_TIMER);
  if (ended) await dispatch(tellAlert(ended));
  const timer = await readStoredJson<EventTimer>(StorageKeys.VIZE_ZIDUV_TIMER);
  if (!timer || getState().sosTimerReducer.isRun) return;
  // It may have ended while the application was closed.
  await dispatch(getTimeForTimer(timer) > 0 ? keepTimer(timer) : finishTimer(timer));
};

const findTimer = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const before = getState().sosTimerReducer;
  const timers = await getActiveTimers();
  // One that was started or stopped meanwhile is newer than the answer.
  if (!timers || getState().sosTimerReducer !== before) return Boolean(timers);
  const [running] = timers;
  if (running) await dispatch(keepTimer(running));
  else if (before.isRun && getTimeForTimer(before) < clockGap) await dispatch(finishTimer(before));
  else if (before.isRun) {
    dispatch(stopSOSTimerRun());
    await clearTimer();
  }
  return true;
};

/**
 * Shows the timer that the service has, or that it has none any more. Without an answer nothing changes, and it returns
 * false: a timer from elsewhere may run, so the service is asked again.
 */
export const restoreSOSTimer = (): AppThunk<Promise<boolean>> => (dispatch) =>
  dispatch(learn('timers', () => dispatch(findTimer())));
