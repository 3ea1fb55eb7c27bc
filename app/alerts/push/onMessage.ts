import { untilPhoneIsRead } from '../../core/lifecycle/phoneFacts';
import { LocationService } from '../../core/location/LocationService';
import { hasLeft } from '../../core/session/storedSession';
import { currentStore } from '../../core/store/currentStore';
import type { RootState } from '../../core/store/types';
import { logFault } from '../../core/utils/log';
import { withTimeout } from '../../core/utils/withTimeout';
import type { PushMessage } from '../../platform/messages/pushMessaging.types';
import { type PushAlertData, PushAlertType, type PushWeather } from '../types';
import { GeoFenceService } from './GeoFenceService';
import { LocalPush } from './LocalPush';
import { isEventNearUser } from './notificationRange';
import { type PushedAlert, readPushMessage } from './readPushMessage';
import { getCategoryById, getPhenomenaByCode, getSignificanceByCode } from './weatherCodes.data';

type Settings = RootState['settingsReducer'];

/** Temperature alerts belong to two groups of subscriptions. */
const getGroups = (category: string): string[] => (category === 'Temperature' ? ['Cold', 'Hot'] : [category]);

const isSubscribed = ({ subscriptions }: Settings, weather: PushWeather = {}): boolean => {
  const phenomenon = getPhenomenaByCode(weather.Phenomena);
  const level = getSignificanceByCode(weather.Significance);
  return getGroups(getCategoryById(weather.CategoryCode)).some(
    (group) => subscriptions[group]?.[phenomenon]?.[level] === true,
  );
};

const mayUseLocation = async ({ allowLocationBasedAlerts }: Settings): Promise<boolean> =>
  allowLocationBasedAlerts && (await LocationService.checkLocationPermission());

/** Whether a person wants to see a pushed alert: by its kind, its area and, for weather, its subject. */
const checkVisibilityByType = async (state: RootState, alert: PushAlertData): Promise<boolean> => {
  const { AlertType: type, Boundaries = [], Weather } = alert;
  const { settingsReducer: settings } = state;
  if (type === PushAlertType.ArdenixGeneral && !settings.allowCommunityBasedEvents) return false;
  if (Boundaries.length > 0 && !(await mayUseLocation(settings))) return false;
  if (!(await isEventNearUser(state, alert))) return false;
  return type !== PushAlertType.Weather || isSubscribed(settings, Weather);
};

const kindsByChoice: readonly (string | undefined)[] = [PushAlertType.ArdenixGeneral, PushAlertType.Weather];

/** Everybody gets an alert that has no area and that nobody can do without. */
const isForEverybody = ({ payload, details }: PushedAlert): boolean =>
  details ? !details.Boundaries?.length && !kindsByChoice.includes(details.AlertType) : !payload.isGeofence;

const isForThisPerson = ({ payload, details }: PushedAlert): Promise<boolean> =>
  details
    ? checkVisibilityByType(currentStore.getState(), details)
    : GeoFenceService.handleGeoFencePush(payload);

/**
 * Shows the alert of a push message, or drops it. Ends when its delivery has been reported. What the decision and
 * the report need lies on the phone; an alert for everybody is shown before reading it could fail.
 */
export const onMessage = async (message: PushMessage): Promise<void> => {
  const alert = readPushMessage(message);
  // Until the service knows of a sign-out, it goes on sending that person's alerts.
  if (!alert || (await hasLeft().catch(() => false))) return;
  if (!isForEverybody(alert)) {
    await untilPhoneIsRead();
    if (!(await isForThisPerson(alert))) return;
  }
  await LocalPush.showLocalPush(alert.payload);
};

/** The phone gives a background run half a minute. */
const longestMs = 25_000;

/** Handles a message with no screen in front. Ends when everything is done: the phone may stop us then. */
export const handleBackgroundMessage = async (message: PushMessage): Promise<void> => {
  await withTimeout(onMessage(message), longestMs).catch((error: unknown) =>
    logFault('BACKGROUND MESSAGE not finished', error),
  );
};
