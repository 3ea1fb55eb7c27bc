import type { AppThunk } from '../../core/store/types';
import { closeDialogs } from './closeDialogs';
import { replyDelay } from './replyDelay';

/** Closes the open dialog and drops the step that would have followed. What was typed stays. */
export const leaveReply = (): AppThunk => (dispatch) => {
  replyDelay.cancel();
  dispatch(closeDialogs());
};
