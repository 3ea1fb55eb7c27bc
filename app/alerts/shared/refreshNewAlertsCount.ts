import type { AppThunk } from '../../core/store/types';
import { updateNewAlertsCount } from '../state/notificationReducer';
import { loadNewAlerts } from './loadNewAlerts';
import { setBadgeCount } from './setBadgeCount';

/** Loads the inbox and counts what is unread, for the screens and for the icon's badge. */
export const refreshNewAlertsCount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(loadNewAlerts());
  const count = getState().alertListReducer.unreadAlerts.length;
  dispatch(updateNewAlertsCount(count));
  setBadgeCount(count);
};
