import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { AppAction } from '../../core/store/makeActionCreator';
import { closeGenericError } from '../../core/store/modalActions';
import type { AppThunk } from '../../core/store/types';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { NotificationApiService } from '../api/NotificationApiService';
import { loadAlertsError } from '../shared/alertListReducer';
import type { AlertListItem } from '../types';
import { type InboxReplies, mergeLoadedAlerts } from './mergeLoadedAlerts';

const { SUCCESS, NO_NETWORK_CONNECTION } = HttpStatusCode;

const askServices = async (): Promise<InboxReplies> => {
  const [main, community] = await Promise.all([
    NotificationApiService.getAllAlerts(),
    ArdenixNotificationApiService.ardenixGetAllAlerts(),
  ]);
  return { main, community };
};

/** Why there is nothing new to show; nothing when one of the services delivered. */
const readFailure = ({ main, community }: InboxReplies): AppAction | undefined => {
  if (!main) return loadAlertsError(new Error('The notification service did not answer'));
  const statuses = [main.status, community?.status];
  if (statuses.includes(SUCCESS)) return undefined;
  return statuses.includes(NO_NETWORK_CONNECTION) ? closeGenericError() : loadAlertsError(main.status);
};

/** Loads the alerts of both services into the inbox. */
export const loadInbox =
  (pending: AppAction, succeed: (alerts: AlertListItem[]) => AppAction): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(pending);
    try {
      const replies = await askServices();
      const { alerts } = getState().alertListReducer;
      dispatch(readFailure(replies) ?? succeed(mergeLoadedAlerts(alerts, replies)));
    } catch (error) {
      dispatch(loadAlertsError(error));
    }
  };
