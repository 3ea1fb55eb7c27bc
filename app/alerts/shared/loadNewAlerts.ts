import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { ApiResult } from '../../core/network/HttpClient.types';
import type { AppAction } from '../../core/store/createReducer';
import { featureManager } from '../../core/store/featureManager';
import { closeGenericError } from '../../core/store/modalActions';
import type { AppThunk } from '../../core/store/types';
import { withTimeout } from '../../core/utils/withTimeout';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { NotificationApiService } from '../api/NotificationApiService';
import { updateNewAlertsCount } from '../state/notificationReducer';
import type { AlertListItem } from '../types';
import {
  loadAlertsError,
  loadAlertsPending,
  loadRecentAlerts,
  refreshAlertsPending,
  refreshAlertsSuccess,
  sortNewestFirst,
} from './alertListReducer';
import { loadCommunityFeed } from './getArdenixEvents';
import { setBadgeCount } from './localNotificationSchedule';

/** What the two alert services answered; without a reply nothing. */
interface InboxReplies {
  main?: ApiResult<AlertListItem[]>;
  community?: ApiResult<AlertListItem[]>;
}

const readAlerts = (reply: ApiResult<AlertListItem[]> | undefined): AlertListItem[] | undefined =>
  reply?.status === HttpStatusCode.SUCCESS ? (reply.data ?? []) : undefined;

/** What the service itself says about an alert wins. */
const mapMainServiceAlert = (alert: AlertListItem): AlertListItem => ({
  isNorvaneAlert: true,
  isPushService: false,
  deviceHistId: null,
  ...alert,
});

/** The inbox, newest first. Of a service that failed it keeps the alerts that are `present`. */
const mergeLoadedAlerts = (
  present: readonly AlertListItem[],
  { main, community }: InboxReplies,
): AlertListItem[] =>
  sortNewestFirst([
    ...(readAlerts(main)?.map(mapMainServiceAlert) ?? present.filter((alert) => alert.isNorvaneAlert)),
    ...(readAlerts(community) ?? present.filter((alert) => alert.isPushService && !alert.isNorvaneAlert)),
  ]);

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
const loadInbox =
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

/** Loads the inbox, or the feed of the community brand. */
export const loadNewAlerts = (): AppThunk<Promise<void>> =>
  featureManager.IsArdenixApp ? loadCommunityFeed() : loadInbox(loadAlertsPending([]), loadRecentAlerts);

/** Loads the same as `loadNewAlerts`, at the person's own wish: the list shows that it is being refreshed. */
export const refreshAlerts = (): AppThunk<Promise<void>> =>
  featureManager.IsArdenixApp
    ? loadCommunityFeed()
    : loadInbox(refreshAlertsPending(true), refreshAlertsSuccess);

/** Loads the inbox and counts what is unread, for the screens and for the icon's badge. */
export const refreshNewAlertsCount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(loadNewAlerts());
  const count = getState().alertListReducer.unreadAlerts.length;
  dispatch(updateNewAlertsCount(count));
  setBadgeCount(count);
};
