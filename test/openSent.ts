import { ports } from '../app/core/ports';
import { setSession } from '../app/core/session/sessionReducer';
import type { AppThunk } from '../app/core/store/types';

/** Somebody is signed in, as a start finds them: the phone shows what they have sent, and asks about what didn't arrive. */
export const openSent =
  (accountId: string): AppThunk =>
  (dispatch) => {
    dispatch(setSession({ who: 'recipient', account: { id: accountId } }));
    dispatch(ports.tellFates());
  };
