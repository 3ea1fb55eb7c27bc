import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { NotificationApiService } from '../api/NotificationApiService';
import { loadAlertsError, removeAlerts } from '../shared/alertListReducer';
import type { AlertId } from '../types';

const { INTERNAL_SERVER_ERROR, SUCCESS } = HttpStatusCode;

/** Who signed in with a code holds no token for the clearing: their alerts are hidden. */
const askService = async (notificationIds: AlertId[]): Promise<number | undefined> => {
  if (!authorizationManager.jwtToken) {
    return (await NotificationApiService.hideNotification(notificationIds))?.status;
  }
  const answer = await NotificationApiService.removeAlerts({ notificationIds });
  return answer === INTERNAL_SERVER_ERROR ? INTERNAL_SERVER_ERROR : SUCCESS;
};

/** Deletes alerts. The rows go when the service has taken them out. */
export const deleteAlerts =
  (ids: AlertId[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const status = await askService(ids);
      dispatch(status === SUCCESS ? removeAlerts(ids) : loadAlertsError(status));
    } catch (error) {
      dispatch(loadAlertsError(error));
    }
  };
