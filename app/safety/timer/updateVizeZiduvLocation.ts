import { StorageKeys } from '../../core/config/StorageKeys';
import { isLocationRefused, isRough, mayBeAt } from '../../core/location/geoLocationReducer';
import { LocationService } from '../../core/location/LocationService';
import {
  BackgroundFetchTaskIds,
  LocationTrackingService,
  repeatTask,
} from '../../core/location/LocationTrackingService';
import { authorizationManager } from '../../core/network/authorizationManager';
import { clockGap } from '../../core/network/serviceClock';
import { notificationChannel } from '../../core/notifications/localNotificationSchedule';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import type { Coordinates } from '../../platform/location/position.types';
import { localNotifications } from '../../platform/messages/localNotifications';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { VizeZiduvApiService } from '../api/SOSServiceApi';
import { clearTimer, reminderId } from '../shared/endSOSTimer';
import { stopSOSTimerRun } from '../state/sosTimerReducer';
import type { StoredTimer } from '../types';
import { askToSignIn } from './askToSignIn';
import { hasEnded } from './getActiveTimers';
import { findRecord, nameAlert, noteTimer } from './keepTimer';
import { getReportPause, getTimeForTimer } from './timerTime';

const timerTag = 'TIMER LOCATION';

const updateOf = async (timer: StoredTimer, { latitude, longitude }: Coordinates) => ({
  timeStampStart: timer.timeStampStart,
  timeStampEnd: timer.timeStampEnd,
  timeZone: timer.timeZoneStr,
  eventTimerType: timer.eventTimerType,
  // The application may have been closed before the name came.
  savedIncidentAlertId: timer.notificationUUID ?? (await nameAlert(timer)),
  latitude,
  longitude,
});

/** It was stopped elsewhere, and will raise nothing. The open application shows it no longer, either. */
const forgetTimer = async (timer: StoredTimer): Promise<void> => {
  const { dispatch, getState } = currentStore;
  if (getState().sosTimerReducer.eventTimerId === timer.eventTimerId) dispatch(stopSOSTimerRun());
  if (await findRecord(timer)) await clearTimer();
};

/** The service has raised its alert. The person reads so at the next start. */
const endTimer = async (timer: StoredTimer): Promise<void> => {
  // The open application may have told it meanwhile.
  if (!(await findRecord(timer))) return;
  await keyValueStorage.set(StorageKeys.ENDED_TIMER, JSON.stringify(timer));
  await keyValueStorage.remove(StorageKeys.VIZE_ZIDUV_TIMER);
};

/**
 * Help would go to an old place, since the service hears of no new one: says once what the person can do about that. Returns
 * whether it was new to them.
 */
const advise = async (timer: StoredTimer, advice: string): Promise<boolean> => {
  const record = await findRecord(timer);
  if (!record || record.advice?.includes(advice)) return false;
  await noteTimer(timer, { advice: [...(record.advice ?? []), advice] });
  await localNotifications.post({
    // In the reminder's place, which leaves the tray with the timer.
    id: String(reminderId),
    channelId: notificationChannel.id,
    title: localeStrings.SOSTimer,
    message: advice,
    userInfo: { type: reminderId },
  });
  return true;
};

/** Tells the service where help is to go. Returns whether the timer still runs. */
const tellPlace = async (timer: StoredTimer, place: Coordinates): Promise<boolean> => {
  const isSameSession = authorizationManager.watchSession();
  const reply = await VizeZiduvApiService.updateTimer(timer.eventTimerId, await updateOf(timer, place));
  if (reply.fate === 'taken')
    await noteTimer(timer, { place: { ...place, isTold: true }, advice: undefined });
  if (reply.fate !== 'refused') return true;
  // Somebody who has signed in again meanwhile needn't do so once more.
  const mustSignIn = reply.reason === 'signedOut' && isSameSession();
  if (mustSignIn && (await advise(timer, localeStrings.timeoutMessage)))
    await currentStore.dispatch(askToSignIn(reply, isSameSession));
  // Near its end, a timer that is gone has raised its alert.
  const isGone = reply.reason === 'notThere';
  if (isGone) await (getTimeForTimer(timer) > clockGap ? forgetTimer : endTimer)(timer);
  return !isGone;
};

/** A rough position says less than an exact one that it doesn't contradict. */
const saysLess = (found: Coordinates, last: Coordinates): boolean =>
  isRough(found) && !isRough(last) && mayBeAt(last, found);

const sendPosition = async (timer: StoredTimer): Promise<void> => {
  const finding = LocationService.getPositionBackground({ isPrecise: true });
  const { place } = timer;
  // A phone at rest has a network for some seconds only: what the last run has found too late goes first.
  if (place?.isTold === false && !(await tellPlace(timer, place))) return undefined;
  const found = await finding;
  if (!found.success) {
    log(timerTag, 'no position, code', found.error.code);
    if (isLocationRefused(currentStore.getState().geoLocationReducer))
      await advise(timer, localeStrings.turnOnLocationMessageText);
    return undefined;
  }
  // Reading the position takes seconds, in which the timer can end.
  if (await hasEnded(timer)) return endTimer(timer);
  if (place && saysLess(found.data, place)) return undefined;
  await noteTimer(timer, { place: { ...found.data, isTold: false } });
  return void (await tellPlace(timer, found.data));
};

const task = BackgroundFetchTaskIds.UpdateVizeZiduvLocationTaskId;

/** Tells the service where the person is while a timer runs. Without a timer the task stops itself. */
export const updateVizeZiduvLocation = async (): Promise<void> => {
  const timer = await readStoredJson<StoredTimer>(StorageKeys.VIZE_ZIDUV_TIMER);
  if (!timer) return LocationTrackingService.stopMonitoringAndroid(task);
  if (await hasEnded(timer)) return endTimer(timer);
  await repeatTask(task, getReportPause(timer));
  return sendPosition(timer);
};
