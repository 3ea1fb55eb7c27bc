import { StorageKeys } from '../../core/config/StorageKeys';
import { LocationService } from '../../core/managers/LocationService';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { createLock } from '../../core/utils/createLock';
import { keyValueStorage } from '../../platform/keyValueStorage';

interface Point {
  latitude: number;
  longitude: number;
}

interface KeptPosition {
  point: Point;
  /** "Sun, 20 Dec 2026 02:35:00 GMT" */
  time: string;
}

const secondsKept = 60;
const lock = createLock();

const toSeconds = (milliseconds: number): number => Math.floor(milliseconds / 1000);

const readKept = async (): Promise<Point | undefined> => {
  const kept = await readStoredJson<KeptPosition>(StorageKeys.CURRENT_POS);
  if (!kept) return undefined;
  const age = toSeconds(Date.now()) - toSeconds(Date.parse(kept.time));
  // A clock that was set back makes a position of the future.
  return Math.abs(age) < secondsKept ? kept.point : undefined;
};

const readDevice = async (): Promise<Point | undefined> => {
  const release = await lock.acquire();
  try {
    const result = await LocationService.getPosition();
    if (!result.success) return undefined;
    const { latitude, longitude } = result.data.coords;
    return { latitude, longitude };
  } finally {
    release();
  }
};

/** Where the phone is, or was within the last minute. The list is empty when that can't be told. */
export const getCurrentPosition = async (): Promise<Point[]> => {
  const kept = await readKept();
  if (kept) return [kept];
  const point = await readDevice();
  if (!point) return [];
  const value: KeptPosition = { point, time: new Date().toUTCString() };
  await keyValueStorage.set(StorageKeys.CURRENT_POS, JSON.stringify(value));
  return [point];
};
