import { LocationService } from '../../core/managers/LocationService';
import { restoreForBackground } from '../../core/managers/LocationTrackingService';
import { authorizationManager } from '../../core/network/authorizationManager';
import { restoreSettings } from '../../core/settings/restoreSettings';
import { currentStore } from '../../core/store/currentStore';
import type { RootState } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { isEventNearUser } from '../../core/utils/notificationRange';
import { withTimeout } from '../../core/utils/withTimeout';
import type { PushMessage } from '../../platform/pushMessaging.types';
import { GeoFenceService } from '../shared/GeoFenceService';
import { PushAlertType } from '../shared/PushAlertType';
import type { PushAlertData, PushPayload, PushWeather } from '../types';
import { announceAlert, postAlert, reportDelivery } from './announceAlert';
import { getCategoryById, getPhenomenaByCode, getSignificanceByCode } from './weatherCodes.data';

type Settings = RootState['settingsReducer'];

/** Temperature alerts belong to two groups of subscriptions. */
const getGroups = (category: string): string[] => (category === 'Temperature' ? ['Cold', 'Hot'] : [category]);

const isSubscribed = ({ subscriptions }: Settings, weather: PushWeather): boolean => {
  const phenomenon = getPhenomenaByCode(weather.Phenomena);
  const level = getSignificanceByCode(weather.Significance);
  return getGroups(getCategoryById(weather.CategoryCode)).some(
    (group) => subscriptions[group]?.[phenomenon]?.[level] === true,
  );
};

const mayUseLocation = async ({ allowLocationBasedAlerts }: Settings): Promise<boolean> =>
  allowLocationBasedAlerts && (await LocationService.checkLocationPermission());

/** Whether a person wants to see a pushed alert: by its kind, its area and, for weather, its subject. */
const checkVisibilityByType = async (
  state: RootState,
  type: string | undefined,
  alert: PushAlertData = {},
): Promise<boolean> => {
  const { settingsReducer: settings } = state;
  if (type === PushAlertType.ArdenixGeneral && !settings.allowCommunityBasedEvents) return false;
  if (alert.Boundaries?.length && !(await mayUseLocation(settings))) return false;
  if (!(await isEventNearUser(state, alert))) return false;
  return type !== PushAlertType.Weather || isSubscribed(settings, alert.Weather ?? {});
};

const longest = 100;

/** The text of a notification: as much of the message as fits. */
const generateTitle = (message?: string): string => {
  if (!message) return 'No body';
  return message.length > longest ? `${message.slice(0, longest)}...` : message;
};

/** Posts the notification of an alert, then reports the delivery. */
const showLocalPush = async (payload: PushPayload): Promise<void> => {
  await postAlert(payload);
  await reportDelivery(payload);
};

const parse = <Content>(text: string): Content | undefined => {
  try {
    return (JSON.parse(text) as Content | null) ?? undefined;
  } catch {
    log('PUSH', 'unreadable message');
    return undefined;
  }
};

const toPayload = (alert: PushAlertData): PushPayload => ({
  notificationId:
    alert.AlertType === PushAlertType.RiskIntelligenceAlert
      ? alert.AdditionalProperties?.RI_Notification_Oid
      : alert.AlertDetailId,
  title: alert.Title || 'No title',
  message: generateTitle(alert.Message),
  expiration: alert.ExpiresAt,
  alertType: alert.AlertType,
  isPushService: true,
  deviceHistId: alert.DeviceId,
  scriptUUID: alert.AlertId,
});

const receiveAlert = async (alert: PushAlertData): Promise<void> => {
  if (await checkVisibilityByType(currentStore.getState(), alert.AlertType, alert))
    await showLocalPush(toPayload(alert));
};

const receivePayload = async (payload: PushPayload): Promise<void> => {
  await authorizationManager.restoreStorage();
  if (!payload.isGeofence || (await GeoFenceService.handleGeoFencePush(payload)))
    await announceAlert(payload);
};

/** Shows the alert of a push message, or drops it. Ends when its delivery has been reported. */
export const onMessage = async ({ data }: PushMessage): Promise<void> => {
  if (data.alert !== undefined) {
    const alert = parse<PushAlertData>(data.alert);
    if (alert) await receiveAlert(alert);
  } else if (data.pushPayload !== undefined) {
    const payload = parse<PushPayload>(data.pushPayload);
    if (payload) await receivePayload(payload);
  }
};

/** The phone gives a background run half a minute. */
const longestMs = 25_000;

const logFailure =
  (step: string) =>
  (error: unknown): void =>
    log('BACKGROUND MESSAGE', step, String(error));

/** What the person has chosen decides what is shown; without it the alert still arrives. */
const prepare = async (): Promise<void> => {
  await restoreForBackground().catch(logFailure('no session'));
  await currentStore.dispatch(restoreSettings()).catch(logFailure('no settings'));
};

/** Handles a message with no screen in front. Ends when everything is done: the phone may stop us then. */
export const handleBackgroundMessage = async (message: PushMessage): Promise<void> => {
  await prepare();
  await withTimeout(onMessage(message), longestMs).catch(logFailure('not finished'));
};
