import { session } from '../../core/session/session';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { showSessionTimeoutDialog } from './loginReducer';

/** The session on the console is over: from now on the person only receives alerts, and is asked to sign in again. */
export const endConsole = (): AppThunk<Promise<void>> => async (dispatch) => {
  await attempt('CONSOLE', () => session.change(({ account }) => ({ who: 'recipient', account })));
  dispatch(showSessionTimeoutDialog(true));
};
