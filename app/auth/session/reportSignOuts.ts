import { globalBaseUrls } from '../../core/config/HostUrl';
import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { createLock } from '../../core/utils/createLock';
import { createTimer } from '../../core/utils/createTimer';
import { secureStorage } from '../../platform/storage/secureStorage';
import { LogoutApiService } from '../api/LogoutApiService';
import type { LeftSession, UserDetails } from '../types';

const lock = createLock();

/** A text that can't be read any more tells of nobody. */
const read = async (): Promise<LeftSession[]> =>
  (await readStoredJson<LeftSession[]>(StorageKeys.LEFT_SESSIONS, secureStorage).catch(() => undefined)) ??
  [];

/** One change at a time: each writes the whole list. */
const change = async (update: (sessions: LeftSession[]) => LeftSession[]): Promise<void> => {
  const release = await lock.acquire();
  try {
    const former = await read();
    const sessions = update(former);
    if (sessions.length === former.length) return;
    if (sessions.length) await secureStorage.set(StorageKeys.LEFT_SESSIONS, JSON.stringify(sessions));
    else await secureStorage.remove(StorageKeys.LEFT_SESSIONS);
  } finally {
    release();
  }
};

/** The service wants a name for the phone, also for one that never got a token for its messages. */
const unknown = 'unknown';

/** Notes the current session for the service, before the phone forgets it. */
export const noteSignOut = async (): Promise<void> => {
  const { accessToken, deviceToken = unknown } = authorizationManager;
  if (!accessToken) return;
  const { id: contactId = unknown } = (await readStoredJson<UserDetails>(StorageKeys.USER_DETAILS)) ?? {};
  const session = { baseUrl: globalBaseUrls.currentEnvironment, accessToken, deviceToken, contactId };
  await change((sessions) => [...sessions, session]);
};

/** The person is back: a service that hears of the sign-out only now would keep their alerts from this phone. */
export const withdrawSignOut = (contactId: string): Promise<void> =>
  change((sessions) => sessions.filter((session) => session.contactId !== contactId));

const report = async (session: LeftSession): Promise<void> => {
  if (await LogoutApiService.logOut(session))
    await change((sessions) => sessions.filter(({ accessToken }) => accessToken !== session.accessToken));
};

const nextTry = createTimer();
const [waitMs, longestWaitMs] = [6000, 300_000];

/**
 * Tells the service who has signed out, and doesn't give up before it has taken that: until then it sends this phone
 * the alerts of people who have left it.
 */
export const reportSignOuts = async (tries = 1): Promise<void> => {
  nextTry.cancel();
  await Promise.all((await read()).map(report));
  if ((await read()).length === 0) return;
  nextTry.start(Math.min(tries * waitMs, longestWaitMs), () => void reportSignOuts(tries + 1));
};
