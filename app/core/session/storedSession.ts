import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { StorageEntries } from '../../platform/storage/keyValueStorage.types';
import { Constants } from '../config/Constants';
import { StorageKeys } from '../config/StorageKeys';
import { readStoredJson, storedFlag } from '../settings/readStoredJson';
import { featureManager } from '../store/featureManager';
import { accountOf, marksOf } from './sessionReducer';
import type { Session } from './types';

/** What the phone knows of a person, for the next one. */
export const nothingPersonal: StorageEntries = {
  [StorageKeys.CHECKIN_ADDRESS]: '',
  [StorageKeys.CUSTOM_EMERGENCY_NUMBER]: '',
  [StorageKeys.CURRENT_POS]: '',
  [StorageKeys.RI.REPORTED_PLACE]: '',
  [StorageKeys.RECENT_SEARCHES]: '',
  [StorageKeys.RECENT_TIMER]: '',
  [StorageKeys.VYN_USER_CONTACT_ID]: '',
  [StorageKeys.IS_REGISTRATION_IN_PROGRESS]: 'false',
  [StorageKeys.RI.ID]: '',
  [StorageKeys.RI.FEATURE_LOCATION_REPORTING]: 'false',
  [StorageKeys.IS_CLEARING_UP]: 'true',
};

export const toEntries = (session: Session): StorageEntries => {
  const { isLoggedIn, loginType, userType, isAuthView, isSessionExpired } = marksOf(session);
  const account = accountOf(session);
  return {
    [StorageKeys.IS_LOGGED_IN]: String(isLoggedIn),
    [StorageKeys.HAS_SIGNED_OUT]: String(session.who === 'nobody' && session.hasLeft),
    [StorageKeys.LOGIN_TYPE]: loginType,
    [StorageKeys.USER_TYPE]: userType,
    [StorageKeys.IS_AUTH_VIEW]: String(isAuthView),
    [StorageKeys.IS_SESSION_EXPIRED]: String(isSessionExpired),
    [StorageKeys.SESSION_START_TIME]:
      session.who === 'sender' ? new Date(session.consoleSince).toUTCString() : Constants.DISABLE,
    [StorageKeys.USER_DETAILS]: account ? JSON.stringify(account) : '',
  };
};

/** Quick to read: a start fetches the code of one side before it knows the person. */
export const wasSignedIn = async (): Promise<boolean> =>
  (await keyValueStorage.get(StorageKeys.IS_LOGGED_IN))?.toLowerCase() === 'true';

/** Who has left by their own wish isn't shown what still comes for them. */
export const hasLeft = (): Promise<boolean> => storedFlag.read(StorageKeys.HAS_SIGNED_OUT);

const readConsoleStart = async (): Promise<number> => {
  const start = Date.parse((await keyValueStorage.get(StorageKeys.SESSION_START_TIME)) ?? '');
  return Number.isNaN(start) ? Date.now() : start;
};

/** A profile that can't be read keeps nobody out. */
const unknownAccount = { id: '' };

export const readSession = async (): Promise<Session> => {
  const last = await readStoredJson<typeof unknownAccount>(StorageKeys.USER_DETAILS);
  if (!(await wasSignedIn())) return { who: 'nobody', hasLeft: await hasLeft(), last };
  const account = last ?? unknownAccount;
  const loginType = await keyValueStorage.get(StorageKeys.LOGIN_TYPE);
  // Only organisations have people who send.
  if (loginType !== Constants.INITIATOR || !featureManager.IsHVApp) return { who: 'recipient', account };
  const isAtConsole = (await keyValueStorage.get(StorageKeys.USER_TYPE)) === Constants.INITIATOR;
  const consoleSince = await readConsoleStart();
  return { who: 'sender', account, side: isAtConsole ? 'console' : 'home', consoleSince };
};
