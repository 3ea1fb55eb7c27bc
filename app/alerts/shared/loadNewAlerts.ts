import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { authorizationManager } from '../../core/network/authorizationManager';
import { canBeEarly } from '../../core/network/canBeEarly';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { inTurn } from '../../core/network/inTurn';
import { onPushEventComplete } from '../../core/store/appReducer';
import type { AppAction } from '../../core/store/createReducer';
import { featureManager } from '../../core/store/featureManager';
import { closeGenericError } from '../../core/store/modalActions';
import type { AppDispatch, AppThunk } from '../../core/store/types';
import { withTimeout } from '../../core/utils/withTimeout';
import { getCheckingRequests } from '../../risk-intelligence/shared/getCheckingRequests';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { NotificationApiService } from '../api/NotificationApiService';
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

const { SUCCESS, NO_NETWORK_CONNECTION } = HttpStatusCode;

type Reply = ApiResult<AlertListItem[]> | undefined;

const isOfOrganisation = ({ isNorvaneAlert }: AlertListItem): boolean => isNorvaneAlert === true;
const isOfRiskIntelligence = ({ isRIFeed }: AlertListItem): boolean => isRIFeed === true;
const isOfCommunity = (alert: AlertListItem): boolean =>
  !isOfOrganisation(alert) && !isOfRiskIntelligence(alert);

interface Delivered {
  organisation?: AlertListItem[];
  community?: AlertListItem[];
}

/** Fills the inbox, newest first. The alerts of a service that has delivered nothing stay as they are. */
const show =
  ({ organisation, community }: Delivered): AppThunk =>
  (dispatch, getState) => {
    const { alerts } = getState().alertListReducer;
    const joined = [
      ...(organisation ?? alerts.filter(isOfOrganisation)),
      ...(community ?? alerts.filter(isOfCommunity)),
      ...alerts.filter(isOfRiskIntelligence),
    ];
    dispatch(loadRecentAlerts(sortNewestFirst(joined)));
  };

const showOrganisation =
  (reply: Reply): AppThunk =>
  (dispatch) => {
    if (reply?.status === SUCCESS) {
      dispatch(show({ organisation: reply.data }));
      dispatch(onPushEventComplete(false));
    } else {
      if (reply?.status === NO_NETWORK_CONNECTION) dispatch(closeGenericError());
      dispatch(loadAlertsError(reply?.status ?? new Error('The notification service did not answer')));
    }
  };

/** Not everybody has alerts there. That the organisation's service has failed stays true. */
const showCommunity =
  (reply: Reply): AppThunk =>
  (dispatch, getState) => {
    if (reply?.status !== SUCCESS) return;
    const { error } = getState().alertListReducer;
    dispatch(show({ community: reply.data }));
    if (error !== undefined) dispatch(loadAlertsError(error));
  };

/** The organisation's alerts. A start asks for them before the home screen is there. */
export const inboxRequest = canBeEarly(() => NotificationApiService.getAllAlerts());

/** After this time people read that something is wrong, and may try again. */
const longestMs = 15_000;

let begun = 0;
let shown = 0;

/** Counts what is unread, for the icon's badge. */
const countNewAlerts = (): AppThunk => (_dispatch, getState) =>
  setBadgeCount(getState().alertListReducer.unreadAlerts.length);

/** A reply that comes late is shown and counted all the same, unless a later load was faster. */
const loadOrganisation = inTurn(async (dispatch: AppDispatch): Promise<void> => {
  const isSameSession = authorizationManager.watchSession();
  begun += 1;
  const load = begun;
  let isLate = false;
  const loading = inboxRequest.get().then((reply) => {
    if (!isSameSession() || load < shown) return;
    if (reply?.status === SUCCESS) shown = load;
    dispatch(showOrganisation(reply));
    if (isLate) dispatch(countNewAlerts());
  });
  await withTimeout(loading, longestMs).catch((error: unknown) => {
    isLate = true;
    if (isSameSession()) dispatch(loadAlertsError(error));
  });
});

/** Comes after the organisation's alerts: alone they would look like the whole inbox. */
const loadCommunity = inTurn(async (dispatch: AppDispatch, organisation: Promise<void>): Promise<void> => {
  const reply = await ArdenixNotificationApiService.ardenixGetAllAlerts();
  await organisation;
  dispatch(showCommunity(reply));
});

const loadCheckInRequests = inTurn((dispatch: AppDispatch, filterId: string | undefined) =>
  dispatch(getCheckingRequests(filterId)),
);

const patienceMs = 3000;

/** Loads what the inbox holds, from three services. A slow one holds nothing up that another has delivered. */
const loadInbox = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const organisation = loadOrganisation(dispatch);
  const community = loadCommunity(dispatch, organisation);
  await organisation;
  void loadCheckInRequests(dispatch, getState().profileRIReducer.defaultFilter?.id);
  await withTimeout(community, patienceMs).catch(() => undefined);
};

const loadFeed = inTurn(async (dispatch: AppDispatch) => void (await dispatch(loadCommunityFeed())));

/** The community brand has a feed in place of an inbox. */
const load =
  (pending: AppAction): AppThunk<Promise<void>> =>
  (dispatch) => {
    if (featureManager.IsArdenixApp) return loadFeed(dispatch);
    dispatch(pending);
    return dispatch(loadInbox());
  };

/** Brings the inbox up to date. However many ask, one load is under way and one comes after it. */
export const loadNewAlerts = (): AppThunk<Promise<void>> => load(loadAlertsPending([]));

/** The same at the person's own wish: the list shows that it is being refreshed. */
export const refreshAlerts = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(load(refreshAlertsPending(true)));
  const { isRefreshing, alerts } = getState().alertListReducer;
  if (isRefreshing) dispatch(refreshAlertsSuccess(alerts));
};

/** Loads the inbox and counts what is unread. */
export const refreshNewAlertsCount = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(loadNewAlerts());
  dispatch(countNewAlerts());
};
