import { StorageKeys } from '../../core/config/StorageKeys';
import { LocationService } from '../../core/managers/LocationService';
import { storedFlag } from '../../core/settings/storedFlag';
import { log } from '../../core/utils/log';
import { pushMessaging } from '../../platform/pushMessaging';
import type { PushMessage } from '../../platform/pushMessaging.types';
import { PushService } from '../shared/PushService';
import { resumeTokenReport } from './tellPushToken';

let isListening = false;
let removeErrorListener: (() => void) | undefined;

const logFailure = (error: unknown): void => log('PUSH', 'failed', String(error));

const onForegroundMessage = async (message: PushMessage): Promise<void> => {
  const { onMessage } = await import('./onMessage');
  await onMessage(message);
};

/** Both stay for the life of the process: a screen that is built anew must not hear everything twice. */
const listen = (): void => {
  if (isListening) return;
  isListening = true;
  pushMessaging.onTokenRefresh((token) => void PushService.onFCMTokenRefresh(token).catch(logFailure));
  pushMessaging.onForegroundMessage((message) => void onForegroundMessage(message).catch(logFailure));
};

/** Waiting alerts are watched from every start on. Before the onboarding nobody is asked for a permission. */
const resumeGeofencing = async (): Promise<void> => {
  if (!(await storedFlag.read(StorageKeys.LOCATION_ONBOARDING_DONE))) return;
  if (!(await LocationService.checkLocationPermission())) return;
  const { GeoFenceService } = await import('../shared/GeoFenceService');
  await GeoFenceService.addGeoLocationListeners();
};

export const subscribeNotifications = (): void => {
  listen();
  removeErrorListener = pushMessaging.onRegistrationError(logFailure);
  resumeGeofencing().catch(logFailure);
  resumeTokenReport().catch(logFailure);
};

export const unSubscribeNotifications = (): void => removeErrorListener?.();
