import { createDecipheriv, createHash } from 'node:crypto';

import { Refusal } from '../gateway/Refusal';
import type { ReportedLocation } from './state';

/** A phone's report as it comes in; only the holder of the content key can read where the phone was. */
export interface LocationReport {
  accuracy: number;
  battery_level: number | string;
  created_on: number;
  emergency: number;
  ghosted: number;
  location_enc: string;
  stale_on: number;
}

const nonceLength = 12;
const tagLength = 16;

/** AES-256-GCM under the hash of the content key: nonce, ciphertext and tag. */
const decipher = (contentKey: string, sealed: Buffer): string => {
  const key = createHash('sha256').update(contentKey).digest();
  const opened = createDecipheriv('aes-256-gcm', key, sealed.subarray(0, nonceLength));
  opened.setAuthTag(sealed.subarray(-tagLength));
  const plain = opened.update(sealed.subarray(nonceLength, -tagLength), undefined, 'utf8');
  return plain + opened.final('utf8');
};

const readPlace = (contentKey: string, sealed: string): { t: number; n: number } => {
  try {
    return JSON.parse(decipher(contentKey, Buffer.from(sealed, 'base64')));
  } catch {
    throw new Refusal(400, 'The location was not enciphered with the content key');
  }
};

export const readLocationReport = (contentKey: string, report: LocationReport): ReportedLocation => {
  const { t: latitude, n: longitude } = readPlace(contentKey, report.location_enc);
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) throw new Refusal(400, 'No position');
  if (![1, -1].includes(report.ghosted)) throw new Refusal(400, 'Ghosted is 1 or -1');
  const sentOn = new Date(report.created_on * 1000).toISOString();
  return { latitude, longitude, ghosted: report.ghosted === 1, sentOn };
};
