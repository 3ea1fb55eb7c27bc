import { isBehind } from '../../core/lifecycle/isBehind';
import { session } from '../../core/session/session';
import { isSender } from '../../core/session/sessionReducer';
import type { SignedIn } from '../../core/session/types';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { showSessionTimeoutDialog } from './loginReducer';

/** Its hour is over by any clock. Zero would be no beginning at all. */
const longAgo = 1000;

/** Who looks elsewhere might never read of it: a session whose hour is over ends with their return, or the next start. */
const end = (now: SignedIn): SignedIn =>
  now.who === 'sender' && isBehind()
    ? { ...now, consoleSince: longAgo }
    : { who: 'recipient', account: now.account };

/** The session on the console is over: from now on the person only receives alerts, and is asked to sign in again. */
export const endConsole = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await attempt('CONSOLE', () => session.change(end));
  if (!isSender(getState())) dispatch(showSessionTimeoutDialog(true));
};
