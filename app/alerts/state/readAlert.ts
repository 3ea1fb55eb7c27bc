import type { AppThunk } from '../../core/store/types';
import { alertSources } from '../api/alertSources';
import { clearNotification } from '../push/clearNotification';
import { type KnownAlert, sourceOf } from '../types';
import { readAlertSuccess } from './alertListReducer';

/** Reports an alert read and takes its notification out of the tray. */
export const readAlert =
  (alert: KnownAlert): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const reply = await alertSources[sourceOf(alert)].tellRead(alert);
    if (reply.fate !== 'taken') return;
    // A question counts as unread until it is answered.
    if (!alert.isCheckInRequest) dispatch(readAlertSuccess(alert));
    await clearNotification(alert);
  };
