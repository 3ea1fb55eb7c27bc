import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { AppAction } from '../../core/store/makeActionCreator';
import { closeGenericError } from '../../core/store/modalActions';
import type { AppThunk } from '../../core/store/types';
import { withTimeout } from '../../core/utils/withTimeout';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { NotificationApiService } from '../api/NotificationApiService';
import { loadAlertsError } from '../shared/alertListReducer';
import type { AlertListItem } from '../types';
import { type InboxReplies, mergeLoadedAlerts } from './mergeLoadedAlerts';

const { SUCCESS, NO_NETWORK_CONNECTION } = HttpStatusCode;
const patienceMs = 3000;

/** Why there is nothing new to show; nothing when one of the services delivered. */
const readFailure = ({ main, community }: InboxReplies): AppAction | undefined => {
  if (!main) return loadAlertsError(new Error('The notification service did not answer'));
  const statuses = [main.status, community?.status];
  if (statuses.includes(SUCCESS)) return undefined;
  return statuses.includes(NO_NETWORK_CONNECTION) ? closeGenericError() : loadAlertsError(main.status);
};

let begun = 0;
let shown = 0;

type Succeed = (alerts: AlertListItem[]) => AppAction;

/** Puts replies into the inbox, unless a load that began later was faster: what it has brought is newer. */
const createDisplay = (succeed: Succeed) => {
  begun += 1;
  const load = begun;
  return (replies: InboxReplies): AppThunk =>
    (dispatch, getState) => {
      const { alerts } = getState().alertListReducer;
      if (load < shown) return void dispatch(succeed(alerts));
      const failure = readFailure(replies);
      if (!failure) shown = load;
      return void dispatch(failure ?? succeed(mergeLoadedAlerts(alerts, replies)));
    };
};

/** Loads the alerts of both services. A slow community service holds nothing up that the other has delivered. */
export const loadInbox =
  (pending: AppAction, succeed: Succeed): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const show = createDisplay(succeed);
    dispatch(pending);
    try {
      const [ofOrganisation, ofCommunity] = [
        NotificationApiService.getAllAlerts(),
        ArdenixNotificationApiService.ardenixGetAllAlerts(),
      ];
      const main = await ofOrganisation;
      const hasAlerts = main?.status === SUCCESS && main.data?.length;
      if (hasAlerts) await withTimeout(ofCommunity, patienceMs).catch(() => dispatch(show({ main })));
      dispatch(show({ main, community: await ofCommunity }));
    } catch (error) {
      dispatch(loadAlertsError(error));
    }
  };
