import { StorageKeys } from '../../core/config/StorageKeys';
import { LocationService } from '../../core/location/LocationService';
import { currentStore } from '../../core/store/currentStore';
import { attempt } from '../../core/utils/attempt';
import { log, logFault } from '../../core/utils/log';
import { battery } from '../../platform/device/battery';
import type { Coordinates } from '../../platform/location/position.types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { RILocationReport } from '../types';
import { RiskIntelligenceApiService } from './RiskIntelligenceApiService';

/** In percent; a phone that doesn't tell counts as full. */
const readBattery = async (): Promise<number | string> => {
  const level = await battery.level().catch(() => -1);
  return level < 0 ? '100.0' : Math.round(level * 1000) / 10;
};

/** What the service gets to know; the place itself only its holder of the content key can read. */
export const buildLocationReport = async (
  { latitude, longitude, accuracy }: Coordinates,
  contentKey: string,
  { ghosted }: { ghosted: boolean },
): Promise<RILocationReport> => {
  const place = JSON.stringify({ t: latitude, n: longitude });
  const { EncryptionRI } = await import('../profile/EncryptionRI');
  return {
    accuracy,
    battery_level: await readBattery(),
    created_on: Math.floor(Date.now() / 1000),
    emergency: 0,
    ghosted: ghosted ? 1 : -1,
    location_enc: await EncryptionRI.encryptRIData(contentKey, place),
    stale_on: 0,
  };
};

interface ReportOptions {
  ghosted: boolean;
  /** Where the person is; without it the phone is asked. */
  position?: Coordinates;
}

const findPosition = async (): Promise<Coordinates> => {
  const { isPreciseLocation: isPrecise } = currentStore.getState().settingsReducer;
  const position = await LocationService.getPositionBackground({ isPrecise });
  if (!position.success) throw new Error(`No position, code ${position.error.code}`);
  return position.data;
};

const report = async (
  userId: string,
  contentKey: string,
  { position: known, ...options }: ReportOptions,
): Promise<boolean> => {
  // An empty key would leave the place open to everybody.
  if (!userId || !contentKey) throw new Error('No user or no content key');
  const position = known ?? (await findPosition());
  const body = await buildLocationReport(position, contentKey, options);
  const reply = await RiskIntelligenceApiService.sendLocation(userId, body);
  log('sendLocation response:', reply.status);
  if (reply.fate !== 'taken') return false;
  const { latitude, longitude } = position;
  const place = JSON.stringify({ latitude, longitude });
  await attempt('LOCATION REPORT', () => keyValueStorage.set(StorageKeys.RI.REPORTED_PLACE, place));
  return true;
};

/** Sends one report of where the person is, and returns whether the service has it. Never rejects. */
export const sendLocation = (userId: string, contentKey: string, options: ReportOptions): Promise<boolean> =>
  report(userId, contentKey, options).catch((error: unknown) => {
    logFault('sendLocation error', error);
    return false;
  });
