import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { isIOS } from '../../core/config/isIOS';
import { configureBackgroundFetch } from '../../core/managers/configureBackgroundFetch';
import { LocationService } from '../../core/managers/LocationService';
import type { ApiResult } from '../../core/network/ApiResult';
import { log } from '../../core/utils/log';
import { applicationState } from '../../platform/applicationState';
import { permissions } from '../../platform/permissions';
import { position } from '../../platform/position';
import type { Coordinates } from '../../platform/position.types';
import { NotificationApiService } from '../api/NotificationApiService';
import { announceAlert } from '../push/announceAlert';
import { checkIfInBoundary } from '../push/checkIfInBoundary';
import { type GeofenceEntry, geofenceStore } from '../push/geofenceStore';
import { getCurrentPosition } from '../push/getCurrentPosition';
import type { AlertDetailRecord, AlertId, PushPayload } from '../types';

type Positions = readonly Pick<Coordinates, 'latitude' | 'longitude'>[];

const { SUCCESS, FORBIDDEN, NOT_FOUND } = HttpStatusCode;
/** Somebody else's alert, or one that the service has deleted. */
const goneStatuses: readonly number[] = [FORBIDDEN, NOT_FOUND, 410];
const updateMs = 60_000;

/** Shown in this run: several passes can reach the same alert, and a service can send it twice. */
const shown = new Set<AlertId | undefined>();
let stopWatching: (() => void) | undefined;

const isOver = (reply: ApiResult<AlertDetailRecord> | undefined): boolean => {
  if (reply?.status === SUCCESS) return Boolean(reply.data?.closed);
  return goneStatuses.includes(reply?.status ?? 0);
};

/** True for the first who asks. */
const claim = (id: AlertId | undefined): boolean => {
  if (shown.has(id)) return false;
  shown.add(id);
  return true;
};

const check = async ({ key, value }: GeofenceEntry, positions: Positions): Promise<void> => {
  const detail = await NotificationApiService.getAlertDetail(key ?? '');
  if (isOver(detail)) return geofenceStore.delete(key);
  // A service in trouble tells nothing about the alert: it waits for the next pass.
  if (detail?.status !== SUCCESS || !checkIfInBoundary(value, positions) || !claim(key)) return undefined;
  await geofenceStore.delete(key);
  return announceAlert(value);
};

/** Looks at every waiting alert. Ends when those that are due have been shown. */
const processGeoFences = async (positions: Positions): Promise<void> => {
  const checks = (await geofenceStore.get()).map((entry) =>
    check(entry, positions).catch((error: unknown) => log('GEOFENCE', 'not checked', String(error))),
  );
  await Promise.all(checks);
};

const handleGeoFencePush = async (payload: PushPayload): Promise<boolean> => {
  const { notificationId: id } = payload;
  if (!(await LocationService.checkLocationPermission())) return false;
  if (!(await LocationService.checkGeoLocationOptIn())) return false;
  if (isOver(await NotificationApiService.getAlertDetail(id ?? ''))) return false;
  if (!checkIfInBoundary(payload, await getCurrentPosition())) {
    await geofenceStore.add(payload);
    return false;
  }
  await geofenceStore.delete(id);
  return claim(id);
};

const foregroundListner = async (positions: Positions): Promise<void> => {
  if (applicationState.current() !== 'background') await processGeoFences(positions);
};

const watchPositions = (): void => {
  stopWatching?.();
  stopWatching = position.watch({ intervalMs: updateMs, background: true }, (positions) => {
    foregroundListner(positions).catch((error: unknown) => log('GEOFENCE', 'no check', String(error)));
  });
};

/** Alerts that are shown only to people inside their areas. */
export const GeoFenceService = {
  /** Whether an alert that has just arrived is to be shown now. One from elsewhere waits on the phone. */
  handleGeoFencePush,
  processGeoFences,
  foregroundListner,
  backgroundListner: async (): Promise<void> => {
    const isWaiting = (await geofenceStore.get()).length > 0;
    if (isWaiting) await processGeoFences(await getCurrentPosition());
  },
  /** Looks at the waiting alerts whenever the phone has moved, and from time to time in the background. */
  addGeoLocationListeners: async (): Promise<void> => {
    const answer = await permissions.request(isIOS ? 'locationWhenInUse' : 'fineLocation');
    if (answer === 'granted') watchPositions();
    await configureBackgroundFetch();
  },
  /** The next person on the phone gets none of the last one's alerts. */
  clearMonitoredGeofences: async (): Promise<void> => {
    shown.clear();
    await geofenceStore.reset();
  },
};
