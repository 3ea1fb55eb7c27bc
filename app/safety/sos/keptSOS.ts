import { StorageKeys } from '../../core/config/StorageKeys';
import { readAccountId, readStoredJson } from '../../core/settings/readStoredJson';
import { attempt } from '../../core/utils/attempt';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';

/** An SOS of which the person doesn't know yet whether it has arrived. */
interface KeptSOS {
  accountId: string;
  sentAt: number;
}

/** Of one that was sent in this run the person hears anyway. */
let isToldAnyway = false;

/** Keeps an SOS that goes out now, in case the application is closed before it has an answer. */
export const keepSOS = async (): Promise<void> => {
  isToldAnyway = true;
  await attempt('SOS', async () => {
    const kept: KeptSOS = { accountId: await readAccountId(), sentAt: Date.now() };
    await keyValueStorage.set(StorageKeys.UNCONFIRMED_SOS, JSON.stringify(kept));
  });
};

/** It has arrived, or the person has read that nobody knows. */
export const forgetSOS = async (): Promise<void> => {
  isToldAnyway = false;
  await attempt('SOS', () => keyValueStorage.remove(StorageKeys.UNCONFIRMED_SOS));
};

/** Its session has ended over it: whoever has sent it is asked about it after their next sign-in. */
export const askAboutSOSLater = (): void => {
  isToldAnyway = false;
};

let settledAt = 0;

/** A timer's alert went out then, and the person knows: whether an SOS of before has arrived is no question any more. */
export const settleSOS = (moment: number): Promise<void> => {
  settledAt = moment;
  return forgetSOS();
};

export const isSettledSince = (moment: number): boolean => settledAt >= moment;

/** When the last run sent an SOS that has stayed without an answer. It is found once in a run. */
export const findLastSOS = async (): Promise<number | undefined> => {
  if (isToldAnyway) return undefined;
  const kept = await readStoredJson<KeptSOS>(StorageKeys.UNCONFIRMED_SOS);
  if (!kept || kept.accountId !== (await readAccountId())) return undefined;
  isToldAnyway = true;
  return kept.sentAt;
};
