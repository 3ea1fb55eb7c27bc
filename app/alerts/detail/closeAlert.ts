import type { AppThunk } from '../../core/store/types';
import { clearAlertDetail } from '../shared/alertDetailReducer';
import type { AlertId } from '../types';

/** Forgets the alert of a screen that goes away, unless another alert has already taken its place. */
export const closeAlert =
  (alertId: AlertId): AppThunk =>
  (dispatch, getState) => {
    const shown = getState().alertDetailReducer.alertDetail?.data;
    if (!shown || String(shown.id) === String(alertId)) dispatch(clearAlertDetail());
  };
