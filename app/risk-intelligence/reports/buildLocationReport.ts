import { battery } from '../../platform/battery';
import type { Coordinates } from '../../platform/position.types';
import type { RILocationReport } from '../types';
import { EncryptionRI } from './EncryptionRI';

/** In percent; a phone that doesn't tell counts as full. */
const readBattery = async (): Promise<number | string> => {
  const level = await battery.level();
  return level < 0 ? '100.0' : Math.round(level * 1000) / 10;
};

/** What the service gets to know; the place itself only its holder of the content key can read. */
export const buildLocationReport = async (
  { latitude, longitude, accuracy }: Coordinates,
  contentKey: string,
  { ghosted }: { ghosted: boolean },
): Promise<RILocationReport> => {
  const place = JSON.stringify({ t: latitude, n: longitude });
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
