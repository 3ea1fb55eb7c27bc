import { Constants } from '../../core/config/Constants';
import { storedFlag } from '../../core/settings/readStoredJson';
import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { senderSessionTimers } from '../session/createTimer';
import { setInitiatorSessionTimeout, showSessionTimeoutDialog } from './loginReducer';

const minuteMs = 60_000;
/** A session that is over already shows the console for a moment before it says so. */
const overdueMs = 1500;

const wholeSeconds = (time: number): number => time - (time % 1000);

/** The session goes on where it was: a restart of the application doesn't begin a new one. */
const readStart = async (now: number): Promise<number> => {
  const stored = Date.parse((await keyValueStorage.get(Constants.SESSION_START_TIME)) ?? '');
  if (!Number.isNaN(stored)) return stored;
  await keyValueStorage.set(Constants.SESSION_START_TIME, new Date(now).toUTCString());
  return now;
};

/** Sets the alarms of the sender's session: a warning after 49 minutes, the end after 60. */
export const setSenderSessionTimeout = (): AppThunk<Promise<void>> => async (dispatch) => {
  log('Initiator Timeout Set');
  dispatch(setInitiatorSessionTimeout(false));
  await storedFlag.write(Constants.IS_SESSION_EXPIRED, false);
  const now = wholeSeconds(Date.now());
  const start = await readStart(now);
  const warning = start + Constants.SESSION_EXPIRING_TIMEOUT * minuteMs - now;
  const expiry = start + Constants.SESSION_EXPIRED_TIMEOUT * minuteMs - now;
  senderSessionTimers.warning.cancel();
  if (warning >= 0)
    senderSessionTimers.warning.start(warning, () => dispatch(showSessionTimeoutDialog(true)));
  senderSessionTimers.expiry.start(expiry > 0 ? expiry : overdueMs, () => {
    dispatch(showSessionTimeoutDialog(true));
    dispatch(setInitiatorSessionTimeout(true));
  });
};

/** Ends the sender's session; the next one begins anew. */
export const clearSenderSessionTimeout = (): AppThunk<Promise<void>> => async () => {
  log('Initiator Timeout Cleared');
  senderSessionTimers.warning.cancel();
  senderSessionTimers.expiry.cancel();
  await keyValueStorage.set(Constants.SESSION_START_TIME, Constants.DISABLE);
};
