import { tellNewSession } from '../../alerts/shared/PushService';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { session } from '../../core/session/session';
import { ownerOf } from '../../core/session/sessionReducer';
import { createStoredList } from '../../core/settings/createStoredList';
import { createTimer, pauseAfter } from '../../core/utils/createTimer';
import { secureStorage } from '../../platform/storage/secureStorage';
import { LogoutApiService } from '../api/LogoutApiService';
import type { LeftSession, LoginAccount } from '../types';

const { read, change } = createStoredList<LeftSession>(StorageKeys.LEFT_SESSIONS, secureStorage);

/** The service wants a name for the phone, also for one that never got a token for its messages. */
const unknown = 'unknown';

/** Notes a session for the service that the phone is about to forget, or has never taken. */
export const noteSignOut = async (
  accessToken = authorizationManager.accessToken,
  contactId = ownerOf(session.current) || unknown,
): Promise<void> => {
  if (!accessToken) return;
  const { deviceToken = unknown } = authorizationManager;
  const left = { baseUrl: globalBaseUrls.currentEnvironment, accessToken, deviceToken, contactId };
  await change((sessions) => [...sessions, left]);
};

/**
 * Whose alerts are to come to this phone, also after a session that has expired. A service that heard of a sign-out would
 * keep them from it.
 */
const isExpected = ({ contactId }: Pick<LeftSession, 'contactId'>): boolean => {
  const { current } = session;
  return contactId === ownerOf(current) && !(current.who === 'nobody' && current.hasLeft);
};

/** The person is back. */
const withdraw = (): Promise<void> =>
  change((sessions) => sessions.filter((left) => session.current.who === 'nobody' || !isExpected(left)));

/** Nobody will use these accounts: the service would go on sending their alerts to this phone. */
export const giveBack = async (accounts: readonly LoginAccount[]): Promise<void> => {
  if (accounts.some(({ profile }) => isExpected({ contactId: profile.id }))) return;
  for (const { access_token: token, profile } of accounts) await noteSignOut(token, profile.id);
  void reportSignOuts();
};

const readDue = async (): Promise<LeftSession[]> => (await read()).filter((left) => !isExpected(left));

const report = async (left: LeftSession): Promise<void> => {
  if (await LogoutApiService.logOut(left))
    await change((sessions) => sessions.filter(({ accessToken }) => accessToken !== left.accessToken));
  // The person has come back meanwhile, and the service may have forgotten their phone only now.
  if (isExpected(left)) await tellNewSession();
};

const nextTry = createTimer();

/**
 * Tells the service who has signed out, and doesn't give up before it has taken that: until then it sends this phone
 * the alerts of people who have left it.
 */
export const reportSignOuts = async (tries = 1): Promise<void> => {
  nextTry.cancel();
  await withdraw();
  await Promise.all((await readDue()).map(report));
  if ((await readDue()).length === 0) return;
  nextTry.start(pauseAfter(tries), () => void reportSignOuts(tries + 1));
};
