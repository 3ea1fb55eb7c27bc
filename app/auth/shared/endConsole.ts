import { session } from '../../core/session/session';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { showSessionTimeoutDialog } from './loginReducer';

/**
 * The person has to sign in by user name again: their hour on the console is over, or a service refuses their identity. Until then
 * they only receive alerts.
 */
export const endConsole = (): AppThunk<Promise<void>> => async (dispatch) => {
  await attempt('CONSOLE', () => session.change(({ account }) => ({ who: 'recipient', account })));
  dispatch(showSessionTimeoutDialog(true));
};
