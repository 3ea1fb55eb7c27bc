import { localNotificationSchedule } from '../../alerts/shared/localNotificationSchedule';
import { hideModal, showModal } from '../../components/dialogs/showModal';
import { findTold, type Sending, tellNotSent } from '../../components/dialogs/tellNotSent';
import { automationText } from '../../components/styles/testProperties';
import { showToast } from '../../components/toast/toasts';
import { isIOS } from '../../core/config/AppConfig';
import { StorageKeys } from '../../core/config/StorageKeys';
import { SharedGroupService } from '../../core/lifecycle/SharedGroupService';
import { askForBackgroundPosition } from '../../core/location/askForBackgroundPosition';
import { locationManager } from '../../core/location/locationManager';
import { isRecent } from '../../core/location/LocationService';
import { BackgroundFetchTaskIds, LocationTrackingService } from '../../core/location/LocationTrackingService';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { readStoredJson } from '../../core/settings/readStoredJson';
import type { AppThunk } from '../../core/store/types';
import { attempt, attemptEach } from '../../core/utils/attempt';
import { formatLongDateAndTime } from '../../core/utils/dateTimeUtils';
import { dayjs, Time } from '../../core/utils/dayjs';
import { instantOf } from '../../core/utils/instantOf';
import { createObservable } from '../../core/utils/observable';
import { withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { VizeZiduvApiService } from '../api/SOSServiceApi';
import { endSOSTimer, reminderId } from '../shared/endSOSTimer';
import { settleSOS } from '../sos/keptSOS';
import { setSOSTimerRun, stopSOSTimerRun } from '../state/sosTimerReducer';
import type { EventTimer, RecentTimer } from '../types';
import { getActiveTimers } from './getActiveTimers';
import { cashRecentTimer } from './recentTimers';
import { startOnService } from './startOnService';
import { getTimeForTimer } from './timerTime';

const isTaken = (reply: ApiResult | undefined): boolean =>
  !!reply && reply.status >= 200 && reply.status < 300;

const outcomeOf = (reply: ApiResult | undefined): Sending['outcome'] => (reply ? 'refused' : 'unknown');

const reminderMs = 15 * Time.minute;

/** Reminds of a timer a quarter of an hour before its end, unless it is as short as that. */
const showNotificationSOSTimer = async ({
  timeStampStart,
  timeStampEnd,
  timeZoneStr,
}: EventTimer): Promise<void> => {
  const end = instantOf(timeStampEnd, timeZoneStr);
  if (end - instantOf(timeStampStart, timeZoneStr) <= reminderMs) return;
  await localNotificationSchedule({
    id: String(reminderId),
    date: new Date(end - reminderMs),
    message: localeStrings.SOS_TIMER_NOTIFICATION_PUSH,
    userInfo: { type: reminderId },
  });
};

/** The service hears where the person is for as long as the record of the timer lies on the phone. */
const startPositionUpdates = async (): Promise<void> => {
  const task = BackgroundFetchTaskIds.UpdateVizeZiduvLocationTaskId;
  if (!isIOS) return LocationTrackingService.startMonitoringAndroid(task);
  await locationManager.setup();
  return locationManager.startMonitoringIOS();
};

/** Until the next report, help would go to where the phone was then. */
const tellOldPosition = (): AppThunk => (_dispatch, getState) => {
  const { takenAt } = getState().sosReducer;
  if (!isRecent(takenAt)) showToast('error', `${localeStrings.locationText} ${dayjs(takenAt).fromNow()}`);
};

/** The timers whose start or stop the service hasn't answered yet, by their ids. One that is to start has none: "". */
export const changing = createObservable<readonly string[]>([]);

/** Whoever presses again meanwhile, maybe on another screen, changes nothing. */
const changeOnce = async <Result>(id: string, change: () => Promise<Result>): Promise<Result | undefined> => {
  if (changing.get().includes(id)) return undefined;
  changing.set([...changing.get(), id]);
  return change().finally(() => changing.set(changing.get().filter((each) => each !== id)));
};

/**
 * Starts an SOS timer. It shows as soon as the service has it; what belongs to it on the phone follows, each for
 * itself.
 */
export const runTimer =
  (time: RecentTimer): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = authorizationManager.sessionNumber;
    const started = await changeOnce('', () => dispatch(startOnService(time)));
    if (!started || session !== authorizationManager.sessionNumber) return;
    if ('outcome' in started) {
      const { outcome, reason } = started;
      const sendings = [{ what: localeStrings.startTimer, outcome }];
      dispatch(tellNotSent({ sendings, session, reason, retry: () => void dispatch(runTimer(time)) }));
      return;
    }
    const { timer, alertId } = started;
    dispatch(setSOSTimerRun(timer));
    dispatch(tellOldPosition());
    const record = JSON.stringify({ ...timer, notificationUUID: alertId });
    await attemptEach('SOS TIMER', [
      () => keyValueStorage.set(StorageKeys.VIZE_ZIDUV_TIMER, record),
      () => showNotificationSOSTimer(timer),
      () => cashRecentTimer(time),
      () => isIOS && SharedGroupService.saveVizeZiduvConfig(timer, alertId),
      askForBackgroundPosition,
      startPositionUpdates,
    ]);
  };

/** The service's clock may be ahead of the phone's. Near its end, a timer that is gone has raised its alert. */
const clockGap = 10 * Time.second;

/** Whether the service has ended a timer before its time, or that it hasn't. */
const stopOnService = async (timer: EventTimer): Promise<Sending['outcome']> => {
  const reply = await VizeZiduvApiService.stopTimer(timer.eventTimerId);
  if (isTaken(reply)) return 'sent';
  // Another phone, or a try whose answer was lost, may have stopped it before.
  const running = await getActiveTimers();
  if (!running || getTimeForTimer(timer) < clockGap) return outcomeOf(reply);
  return running.some(({ eventTimerId }) => eventTimerId === timer.eventTimerId) ? 'refused' : 'sent';
};

/** The service may still have another timer, from another phone: that one shows now. */
const showNextTimer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const next = (await getActiveTimers())?.at(-1);
  if (next && !getState().sosTimerReducer.isRun) dispatch(setSOSTimerRun(next));
};

/** An answer that is on its way at the end of a timer still counts. */
const graceMs = 1000;

/** From its last second on a timer isn't shown any more. */
const isOver = (timer: EventTimer): boolean => getTimeForTimer(timer) < Time.second;

/**
 * Stops an SOS timer. One that couldn't be stopped goes on being shown, since the service will raise its alert. When
 * it ends before the service has answered, the person hears at once that the alert may be out.
 */
export const cancelTimer =
  (timer: EventTimer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const session = authorizationManager.sessionNumber;
    const isShown = getState().sosTimerReducer.eventTimerId === timer.eventTimerId;
    if (!isShown && !isOver(timer)) return;
    const outcome = await changeOnce(timer.eventTimerId, () =>
      withTimeout(stopOnService(timer), getTimeForTimer(timer) + graceMs).catch(() => 'unknown' as const),
    );
    if (!outcome || session !== authorizationManager.sessionNumber) return;
    if (outcome !== 'sent') {
      const fate = isOver(timer)
        ? { reason: localeStrings.riAnswerTitle }
        : { retry: () => void dispatch(cancelTimer(timer)) };
      dispatch(tellNotSent({ sendings: [{ what: localeStrings.stopTimer, outcome }], session, ...fate }));
      return;
    }
    const { isRun, eventTimerId } = getState().sosTimerReducer;
    // Another one was started meanwhile.
    if (isRun && eventTimerId !== timer.eventTimerId) return;
    dispatch(stopSOSTimerRun());
    await endSOSTimer();
    await dispatch(showNextTimer());
  };

const alertIdOf = ({ eventTimerId }: EventTimer): string => `ended ${eventTimerId}`;

/** The person hasn't read yet that a timer has ended. */
const isAlertUnread =
  (timer: EventTimer): AppThunk<boolean> =>
  (_dispatch, getState) =>
    getState().modalReducer.uiModals.some(({ id }) => id === alertIdOf(timer));

/** What has failed before is settled by the alert that is out now. Failures of other things are told after it. */
const tellAlert =
  (timer: EventTimer): AppThunk =>
  (dispatch) => {
    const id = alertIdOf(timer);
    const { riAnswerTitle, okText, stopTimer, sosSliderText } = localeStrings;
    const others = dispatch(findTold()).filter(
      ({ sendings }) => !sendings.some(({ what }) => what === stopTimer || what === sosSliderText),
    );
    const close = () => {
      dispatch(hideModal(id));
      void attempt('SOS TIMER', () => keyValueStorage.remove(StorageKeys.ENDED_TIMER));
      others.forEach((failure) => dispatch(tellNotSent(failure)));
    };
    const listButtons = [
      { text: okText, autoText: automationText.OKText, isDefault: true, onPressButton: close },
    ];
    dispatch(hideModal('failures'));
    const end = instantOf(timer.timeStampEnd, timer.timeZoneStr);
    dispatch(
      showModal({
        id,
        weight: 'alarm',
        title: riAnswerTitle,
        description: localeStrings.SOSTimer,
        description2: formatLongDateAndTime(end),
        listButtons,
      }),
    );
    void settleSOS(end);
  };

/** The time has run out. The service raises the alert, and the person reads so, unless a stop may still arrive. */
export const finishTimer =
  (timer: EventTimer): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(stopSOSTimerRun());
    if (!changing.get().includes(timer.eventTimerId)) dispatch(tellAlert(timer));
    await endSOSTimer();
    // The application may be closed before the person has read of it: then the next start tells it.
    if (dispatch(isAlertUnread(timer)))
      await attempt('SOS TIMER', () => keyValueStorage.set(StorageKeys.ENDED_TIMER, JSON.stringify(timer)));
  };

/** The timer as the phone has kept it: it shows before the service has answered, and without a network. */
export const showStoredTimer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const ended = await readStoredJson<EventTimer>(StorageKeys.ENDED_TIMER);
  if (ended && !dispatch(isAlertUnread(ended))) dispatch(tellAlert(ended));
  const timer = await readStoredJson<EventTimer>(StorageKeys.VIZE_ZIDUV_TIMER);
  if (!timer || getState().sosTimerReducer.isRun) return;
  if (getTimeForTimer(timer) > 0) {
    dispatch(setSOSTimerRun(timer));
    return startPositionUpdates();
  }
  // It has ended while the application was closed.
  return dispatch(finishTimer(timer));
};

/** Shows the timer that the service has, or that it has none any more. Without an answer nothing changes. */
export const restoreSOSTimer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const before = getState().sosTimerReducer;
  const timers = await getActiveTimers();
  // One that was started or stopped meanwhile is newer than the answer.
  if (!timers || getState().sosTimerReducer !== before) return;
  if (timers.some(({ eventTimerId }) => eventTimerId === before.eventTimerId)) return;
  const [first] = timers;
  if (first) dispatch(setSOSTimerRun(first));
  else if (before.isRun && getTimeForTimer(before) < clockGap) await dispatch(finishTimer(before));
  else if (before.isRun) {
    dispatch(stopSOSTimerRun());
    await endSOSTimer();
  }
};
