import type { AppThunk } from '../../core/store/types';
import { toggleResponseModal } from '../shared/alertDetailReducer';
import type { AlertId } from '../types';
import { startReply } from './replyReducer';

/** Lists the answers of an alert. What was typed in an earlier try is still there. */
export const openReply =
  (alertId: AlertId): AppThunk =>
  (dispatch) => {
    dispatch(startReply(alertId));
    dispatch(toggleResponseModal(true));
  };
