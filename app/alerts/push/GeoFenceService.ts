import { StorageKeys } from '../../core/config/StorageKeys';
import { LocationService } from '../../core/location/LocationService';
import { configureBackgroundFetch } from '../../core/location/LocationTrackingService';
import type { Reply } from '../../core/network/judgeReply';
import { isServiceTimeFresh } from '../../core/network/serviceClock';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { attempt } from '../../core/utils/attempt';
import { createLock } from '../../core/utils/createLock';
import { distanceToArea, type LngLat } from '../../core/utils/geodesy';
import { logFault } from '../../core/utils/log';
import { withTimeout } from '../../core/utils/withTimeout';
import { applicationState } from '../../platform/device/applicationState';
import { reachability } from '../../platform/device/reachability';
import { position } from '../../platform/location/position';
import type { Coordinates } from '../../platform/location/position.types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { isGone } from '../api/alertClient';
import { NotificationApiService } from '../api/NotificationApiService';
import type { AlertDetailRecord, AlertId, PushPayload } from '../types';
import { type GeofenceEntry, geofenceStore } from './geofenceStore';
import { hasEnded } from './hasEnded';
import { LocalPush } from './LocalPush';

/** Half the width of the Web Mercator map in metres. */
const half = 20037508.34;

const toDegrees = (x: number, y: number): LngLat => [
  (180 * x) / half,
  (360 * Math.atan(Math.exp((y * Math.PI) / half))) / Math.PI - 90,
];

/** The outer ring of a text like "POLYGON ((0 0, 10 0, 10 10, 0 0))". */
export const readPolygon = (text: string): LngLat[] => {
  const ring = /^\s*POLYGON\s*\(\s*\(([^()]*)\)/i.exec(text)?.[1] ?? '';
  return ring
    .split(',')
    .map((point) => point.trim().split(/\s+/).map(Number))
    .filter((point) => point.length >= 2 && point.every(Number.isFinite))
    .map(([x = 0, y = 0]) => toDegrees(x, y));
};

type Positions = readonly Coordinates[];

/** Whether the phone may be in one of the alert's areas. A position that is 2 km off may lie 2 km beside it. */
export const checkIfInBoundary = ({ shapes }: Pick<PushPayload, 'shapes'>, [place]: Positions): boolean => {
  if (!place || !shapes) return false;
  const reachKm = (place.accuracy ?? 0) / 1000;
  return shapes.split(';').some((shape) => distanceToArea(place, readPolygon(shape), 'km') <= reachKm);
};

interface KeptPosition {
  point: Coordinates;
  /** "Sun, 20 Dec 2026 02:35:00 GMT" */
  time: string;
}

const secondsKept = 60;
const lock = createLock();

const toSeconds = (milliseconds: number): number => Math.floor(milliseconds / 1000);

const readKept = async (): Promise<Coordinates | undefined> => {
  const kept = await readStoredJson<KeptPosition>(StorageKeys.CURRENT_POS);
  if (!kept) return undefined;
  const age = toSeconds(Date.now()) - toSeconds(Date.parse(kept.time));
  // A clock that was set back makes a position of the future.
  return Math.abs(age) < secondsKept ? kept.point : undefined;
};

const readDevice = (): Promise<Coordinates | undefined> =>
  lock.run(async () => {
    const result = await LocationService.getPosition();
    if (!result.success) return undefined;
    const { latitude, longitude, accuracy } = result.data.coords;
    return { latitude, longitude, accuracy };
  });

/** Where the phone is, or was within the last minute. The list is empty when that can't be told. */
const getCurrentPosition = async (): Promise<Coordinates[]> => {
  const kept = await readKept();
  if (kept) return [kept];
  const point = await readDevice();
  if (!point) return [];
  const value: KeptPosition = { point, time: new Date().toUTCString() };
  await attempt('GEOFENCE', () => keyValueStorage.set(StorageKeys.CURRENT_POS, JSON.stringify(value)));
  return [point];
};

type Detail = Reply<AlertDetailRecord> | undefined;

const updateMs = 60_000;
const patienceMs = 10_000;

/** The alerts that were shown in this run: several looks can find the same one, and a service can send it twice. */
const shown = new Set<AlertId | undefined>();
let stopWatching: (() => void) | undefined;

const ask = (id: AlertId = ''): Promise<Detail> =>
  withTimeout(NotificationApiService.getAlertDetail(id), patienceMs).catch(() => undefined);

/** The alert was closed or deleted. When its service doesn't say so, it is shown: the phone has all that this needs. */
const isOver = (detail: Detail): boolean =>
  isGone(detail) || (detail?.fate === 'taken' && detail.data.closed === true);

/** True for the first who wants to show the alert. */
const claim = (id: AlertId | undefined): boolean => {
  if (shown.has(id)) return false;
  shown.add(id);
  return true;
};

/** Shows an alert whose area the phone has come into. One that was shown is only still missing in the inbox. */
const check = async ({ key, value, isShown }: GeofenceEntry, detail: Detail): Promise<void> => {
  if (isShown ? isGone(detail) : isOver(detail)) return geofenceStore.delete(key);
  if (isShown) return detail?.fate === 'taken' ? LocalPush.bringIntoInbox(value) : undefined;
  return claim(key) ? LocalPush.showLocalPush(value) : undefined;
};

/** After its end an alert is for nobody. The phone's own clock isn't enough to throw one away. */
const isPast = ({ value, isShown }: GeofenceEntry): boolean =>
  !isShown && isServiceTimeFresh() && hasEnded(value);

const orderMs = 2000;

/**
 * Looks at every waiting alert for the place where the phone is. Ends when those that are due have been shown: in the
 * order in which they came, so that the newest lies on top, unless the service is slow about an older one.
 */
const processGeoFences = async (positions: Positions): Promise<void> => {
  const kept = await geofenceStore.get();
  if (kept.some(isPast)) await geofenceStore.drop(isPast);
  // The service need not be asked about one from elsewhere.
  const waiting = kept.filter(
    (entry) => !isPast(entry) && (entry.isShown || checkIfInBoundary(entry.value, positions)),
  );
  const details = waiting.map(({ key }) => ask(key));
  const checks = waiting.map(async (entry, place) => {
    const detail = await details[place];
    await withTimeout(Promise.all(details.slice(0, place)), orderMs).catch(() => undefined);
    await check(entry, detail).catch((error: unknown) => logFault('GEOFENCE not checked', error));
  });
  await Promise.all(checks);
};

const mayFollowPhone = async (): Promise<boolean> =>
  (await LocationService.checkLocationPermission()) && (await LocationService.checkGeoLocationOptIn());

const handleGeoFencePush = async (payload: PushPayload): Promise<boolean> => {
  const { notificationId: id } = payload;
  if (!(await mayFollowPhone()) || shown.has(id)) return false;
  // It is kept first of all: the phone may end this process while it waits for the service or for a position.
  await geofenceStore.add(payload);
  const [detail, positions] = await Promise.all([ask(id), getCurrentPosition()]);
  if (isOver(detail)) {
    await geofenceStore.delete(id);
    return false;
  }
  // When nobody knows where the person is, they may be in danger.
  return (positions.length === 0 || checkIfInBoundary(payload, positions)) && claim(id);
};

const foregroundListner = async (positions: Positions): Promise<void> => {
  if (applicationState.current() !== 'background') await processGeoFences(positions);
};

const watchPositions = (): void => {
  let latest: Positions = [];
  const look = (): void =>
    void foregroundListner(latest).catch((error: unknown) => logFault('GEOFENCE no check', error));
  stopWatching?.();
  const stopPositions = position.watch({ intervalMs: updateMs }, (positions) => {
    latest = positions;
    look();
  });
  // The person may have walked into an area while there was no network.
  const stopReports = reachability.subscribe(({ isConnected }) => {
    if (isConnected && latest.length > 0) look();
  });
  stopWatching = () => [stopPositions, stopReports].forEach((stop) => stop());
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
    if (await LocationService.checkLocationPermission()) watchPositions();
    await configureBackgroundFetch();
  },
  /** The next person on the phone gets none of the last one's alerts. */
  clearMonitoredGeofences: async (): Promise<void> => {
    shown.clear();
    await geofenceStore.reset();
  },
};
