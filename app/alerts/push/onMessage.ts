import { authorizationManager } from '../../core/network/authorizationManager';
import { currentStore } from '../../core/store/currentStore';
import { log } from '../../core/utils/log';
import type { PushMessage } from '../../platform/pushMessaging.types';
import { GeoFenceService } from '../shared/GeoFenceService';
import { PushAlertType } from '../shared/PushAlertType';
import type { PushAlertData, PushPayload } from '../types';
import { announceAlert } from './announceAlert';
import { checkVisibilityByType } from './checkVisibilityByType';
import { generateTitle } from './generateTitle';
import { showLocalPush } from './showLocalPush';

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
