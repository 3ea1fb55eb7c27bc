import { expectNews } from '../../core/known/knownReducer';
import { untilPhoneIsRead } from '../../core/lifecycle/phoneFacts';
import { authorizationManager } from '../../core/network/authorizationManager';
import { isServiceTimeFresh } from '../../core/network/serviceClock';
import { notificationChannel } from '../../core/notifications/localNotificationSchedule';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { withTimeout } from '../../core/utils/withTimeout';
import { loadEvents } from '../../map/shared/loadEvents';
import { localNotifications } from '../../platform/messages/localNotifications';
import { alertSources } from '../api/alertSources';
import { NotificationApiService } from '../api/NotificationApiService';
import { loadNewAlerts } from '../shared/loadNewAlerts';
import { type AlertId, keyOf, type PushPayload, sourceOf } from '../types';
import { geofenceStore } from './geofenceStore';
import { hasEnded } from './hasEnded';
import { addNotified, toUserInfo } from './notifiedAlert';

/** The tray shows as much of a community's alert. The alert itself keeps its whole text. */
const longest = 100;

/** A phone draws no notification without a word. */
const noBody = 'No body';

const generateTitle = (message = ''): string => {
  if (!message) return noBody;
  return message.length > longest ? `${message.slice(0, longest)}...` : message;
};

/**
 * Puts the notification of an alert into the phone's tray. One that is delivered twice lies there once. Fails where
 * the phone shows none: the sender must not believe that the person has seen it.
 */
const postAlert = async (payload: PushPayload): Promise<void> => {
  const { notificationId: id, message, title } = payload;
  await localNotifications.post({
    id: id === undefined ? undefined : `alert-${keyOf({ ...payload, id })}`,
    channelId: notificationChannel.id,
    message: sourceOf(payload) === 'organisation' ? message || title || noBody : generateTitle(message),
    userInfo: toUserInfo(payload),
    // No inbox keeps the words of an event while its service is silent.
    staysWhenTapped: featureManager.IsArdenixApp && sourceOf(payload) === 'community',
  });
  if (!(await localNotifications.mayShow(notificationChannel.id)))
    throw new Error('The phone shows no notifications');
};

/** Tells the service that sent an alert that it has reached the phone. After a session has expired nobody can. */
const reportDelivery = async (payload: PushPayload): Promise<void> => {
  if (authorizationManager.accessToken) await alertSources[sourceOf(payload)].tellDelivered(payload);
};

/**
 * From now on nobody reads that there is nothing new, though the list of the service may fail, or lack the alert yet. The
 * community brand has a feed in place of an inbox.
 */
const announce =
  (payload: PushPayload): AppThunk =>
  (dispatch) => {
    const source = sourceOf(payload);
    dispatch(expectNews(featureManager.IsArdenixApp ? 'communityEvents' : alertSources[source].listName));
    // The message may announce an event, which home, feed and map read from another list.
    if (source === 'riskIntelligence') dispatch(expectNews('eventReports'));
    const { notificationId: id, title, message, alertType, isPushService, isRIFeed, deviceHistId } = payload;
    if (id === undefined || featureManager.IsArdenixApp) return;
    const told = { title, message, alertType, isPushService, isRIFeed, deviceHistId };
    dispatch(addNotified({ id, ...told, sentOn: Date.now() }));
  };

/** Returns whether the service has the alert in the inbox now. */
const unhide = async (id: AlertId): Promise<boolean> => {
  await geofenceStore.markShown(id);
  if (!(await NotificationApiService.unhideNotification([id]))) return false;
  await geofenceStore.delete(id);
  return true;
};

/**
 * Has the inbox load an alert that was shown. The service keeps a geofenced one out of it until the phone asks for
 * it; when that fails, the phone keeps the alert and asks again with the next look at the areas.
 */
const bringIntoInbox = async ({ isGeofence, notificationId }: PushPayload): Promise<void> => {
  if (isGeofence && notificationId !== undefined && !(await unhide(notificationId))) return;
  await currentStore.dispatch(loadNewAlerts());
};

/** This limit holds with the application closed, too: the phone keeps timers running for a message. */
const patienceMs = 5000;

/**
 * A phone that was off gets its messages late: nobody is alarmed by what is over. Its own clock may be hours fast, so the inbox
 * is loaded first, whose service tells the time. Where it doesn't, the alert counts.
 */
const isOver = async (payload: PushPayload): Promise<boolean> => {
  if (!hasEnded(payload)) return false;
  const loading = attempt('PUSH: time', async () => {
    await untilPhoneIsRead();
    await bringIntoInbox(payload);
  });
  await withTimeout(loading, patienceMs).catch(() => undefined);
  return isServiceTimeFresh() && hasEnded(payload);
};

/** Shows an alert at once, unless it is over. The service hears of it and the inbox has it soon after; each may fail alone. */
const showLocalPush = async (payload: PushPayload): Promise<void> => {
  const isShown = !(await isOver(payload)) && (await attempt('PUSH: notification', () => postAlert(payload)));
  // The inbox that the phone has kept comes first: a lone new alert would take its place.
  await untilPhoneIsRead();
  currentStore.dispatch(announce(payload));
  await Promise.all([
    isShown && attempt('PUSH: delivery report', () => reportDelivery(payload)),
    attempt('PUSH: inbox', () => bringIntoInbox(payload)),
    sourceOf(payload) === 'riskIntelligence' &&
      attempt('PUSH: events', () => currentStore.dispatch(loadEvents())),
  ]);
};

/** From a pushed alert to its notification, and what the services hear of it. */
export const LocalPush = { showLocalPush, bringIntoInbox };
