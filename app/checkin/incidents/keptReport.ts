import { StorageKeys } from '../../core/config/StorageKeys';
import { readAccountId, readStoredJson } from '../../core/settings/readStoredJson';
import { attempt } from '../../core/utils/attempt';
import type { Picture } from '../../platform/device/pictures.types';
import { files } from '../../platform/storage/files';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { SentrelDraft } from '../types';

/** A report of which the person doesn't know yet whether it has arrived. */
interface KeptReport {
  accountId: string;
  sentAt: number;
  detail: SentrelDraft;
  photos: readonly Picture[];
}

/** Keeps a report that goes out now, in case the application is closed before it has an answer. */
export const keepReport = (report: Pick<KeptReport, 'sentAt' | 'detail' | 'photos'>): Promise<boolean> =>
  attempt('INCIDENT', async () => {
    const kept: KeptReport = { accountId: await readAccountId(), ...report };
    await keyValueStorage.set(StorageKeys.UNCONFIRMED_REPORT, JSON.stringify(kept));
    await files.keepForLater(report.photos.map(({ uri }) => uri));
  });

/** It has arrived, or the person has read that it hasn't. */
export const forgetReport = (): Promise<boolean> =>
  attempt('INCIDENT', () => keyValueStorage.remove(StorageKeys.UNCONFIRMED_REPORT));

export const findLastReport = async (): Promise<KeptReport | undefined> => {
  const kept = await readStoredJson<KeptReport>(StorageKeys.UNCONFIRMED_REPORT);
  return kept?.accountId === (await readAccountId()) ? kept : undefined;
};
