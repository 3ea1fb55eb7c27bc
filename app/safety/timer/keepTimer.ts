import { isIOS } from '../../core/config/AppConfig';
import { StorageKeys } from '../../core/config/StorageKeys';
import { SharedGroupService } from '../../core/lifecycle/SharedGroupService';
import { locationManager } from '../../core/location/locationManager';
import { BackgroundFetchTaskIds, LocationTrackingService } from '../../core/location/LocationTrackingService';
import { dataOf } from '../../core/network/judgeReply';
import { serviceNow, toPhoneTime } from '../../core/network/serviceClock';
import { localNotificationSchedule } from '../../core/notifications/localNotificationSchedule';
import { readStoredJson } from '../../core/settings/readStoredJson';
import type { AppThunk } from '../../core/store/types';
import { attempt, attemptEach } from '../../core/utils/attempt';
import { Time } from '../../core/utils/dayjs';
import { instantOf } from '../../core/utils/instantOf';
import { localeStrings } from '../../localization/localeStrings';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { VizeZiduvApiService } from '../api/SOSServiceApi';
import { reminderId } from '../shared/endSOSTimer';
import { setSOSTimerRun } from '../state/sosTimerReducer';
import type { EventTimer, StoredTimer } from '../types';
import { endOf, getReportPause } from './timerTime';

const reminderMs = 15 * Time.minute;

/** Reminds of a timer a quarter of an hour before its end, unless it is as short as that. The last one counts. */
export const showNotificationSOSTimer = async (timer: EventTimer): Promise<void> => {
  const time = endOf(timer) - reminderMs;
  if (time <= Math.max(instantOf(timer.timeStampStart, timer.timeZoneStr), serviceNow())) return;
  await localNotificationSchedule({
    id: String(reminderId),
    date: new Date(toPhoneTime(time)),
    message: localeStrings.SOS_TIMER_NOTIFICATION_PUSH,
    userInfo: { type: reminderId },
  });
};

/** The service hears where the person is for as long as the record of the timer lies on the phone. */
const startPositionUpdates = async (timer: EventTimer): Promise<void> => {
  const task = BackgroundFetchTaskIds.UpdateVizeZiduvLocationTaskId;
  if (!isIOS) return LocationTrackingService.startMonitoringAndroid(task, getReportPause(timer));
  await locationManager.setup();
  return locationManager.startMonitoringIOS();
};

/** Names the alert that the person's timers raise at their end. */
export const findAlertId = async (): Promise<string | undefined> =>
  dataOf(await VizeZiduvApiService.getNotificationUUID())?.notificationUUID;

const readStoredTimer = (): Promise<StoredTimer | undefined> => readStoredJson(StorageKeys.VIZE_ZIDUV_TIMER);

const writeRecord = async (record: StoredTimer): Promise<void> => {
  await keyValueStorage.set(StorageKeys.VIZE_ZIDUV_TIMER, JSON.stringify(record));
  if (isIOS) await SharedGroupService.saveVizeZiduvConfig(record, record.notificationUUID);
};

/** What the phone knows of a timer besides what the service says. */
export type TimerFacts = Pick<StoredTimer, 'notificationUUID' | 'place' | 'advice'>;

/** The record of a timer. Nothing when it was stopped, or another one has begun since. */
export const findRecord = async ({ eventTimerId }: EventTimer): Promise<StoredTimer | undefined> => {
  const stored = await readStoredTimer();
  return stored?.eventTimerId === eventTimerId ? stored : undefined;
};

/** Adds to the record of a timer. A phone that is full keeps none of it, and the service hears of the place all the same. */
export const noteTimer = async (timer: EventTimer, facts: TimerFacts): Promise<void> => {
  const stored = await findRecord(timer);
  if (stored) await attempt('SOS TIMER', () => writeRecord({ ...stored, ...facts }));
};

/** The name of the alert may be slow to come. */
export const nameAlert = async (timer: EventTimer): Promise<string | undefined> => {
  const notificationUUID = await findAlertId();
  if (notificationUUID) await noteTimer(timer, { notificationUUID });
  return notificationUUID;
};

/**
 * Shows a running timer, with all that belongs to it on the phone, wherever it began: its record, the reminder, the reports
 * of the position.
 */
export const keepTimer =
  (timer: EventTimer, facts: TimerFacts = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isShown = getState().sosTimerReducer.eventTimerId === timer.eventTimerId;
    if (!isShown) dispatch(setSOSTimerRun(timer));
    const stored = await readStoredTimer();
    const isNew = stored?.eventTimerId !== timer.eventTimerId;
    await attemptEach('SOS TIMER', [
      () => isNew && writeRecord({ ...timer, ...facts }),
      () => showNotificationSOSTimer(timer),
      () => (isNew || !isShown) && startPositionUpdates(timer),
      () => (isNew ? facts : stored).notificationUUID ?? nameAlert(timer),
    ]);
  };
