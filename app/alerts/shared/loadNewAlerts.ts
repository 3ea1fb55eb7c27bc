import { learn } from '../../core/known/learn';
import { inTurn } from '../../core/network/inTurn';
import type { Reply } from '../../core/network/judgeReply';
import { setBadgeCount } from '../../core/notifications/localNotificationSchedule';
import { featureManager } from '../../core/store/featureManager';
import type { AppDispatch, AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { withTimeout } from '../../core/utils/withTimeout';
import { localNotifications } from '../../platform/messages/localNotifications';
import { isGone } from '../api/alertClient';
import { alertSources } from '../api/alertSources';
import { addNotified, readUserInfo } from '../push/notifiedAlert';
import { loadRecentAlerts, refreshAlertsPending, refreshAlertsSuccess } from '../state/alertListReducer';
import { type AlertListItem, type AlertSourceName, keyOf, sourceOf } from '../types';
import { getArdenixEvents } from './getArdenixEvents';

/** Not everybody has an account with the community's service, which then says that it doesn't know the person. */
const hasNoAccount = (reply: Reply): boolean =>
  isGone(reply) || (reply.fate === 'refused' && reply.reason === 'signedOut');

/** Puts what a service has for the person into the inbox. Returns whether it has answered. */
const fillInbox =
  (source: AlertSourceName, isNewest: () => boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const [former, askedAt] = [getState().alertListReducer.told[source], Date.now()];
    const reply = await alertSources[source].list(getState());
    if (reply.fate !== 'taken') return source === 'community' && hasNoAccount(reply);
    if (!isNewest()) return true;
    // An alert that was announced since the question may be newer than this list, and stays until the next one. What has lain in
    // the tray since before that was withdrawn, or is over.
    const listed = new Set([...former, ...reply.data].map(keyOf));
    const isNews = (alert: AlertListItem) => Number(alert.sentOn) >= askedAt && !listed.has(keyOf(alert));
    const news = getState().alertListReducer.told[source].filter(isNews);
    dispatch(loadRecentAlerts([...reply.data, ...news], source));
    setBadgeCount(getState().alertListReducer.unreadAlerts.length);
    return true;
  };

/** After this time another load may begin. What still comes of the slow one is shown until that has ended. */
const longestMs = 15_000;

const createLoad = (source: AlertSourceName) =>
  inTurn((dispatch: AppDispatch) => {
    const loading = learn(alertSources[source].listName, (isNewest) => dispatch(fillInbox(source, isNewest)));
    return withTimeout(dispatch(loading), longestMs).catch(() => false);
  });

const loads = {
  organisation: createLoad('organisation'),
  community: createLoad('community'),
  riskIntelligence: createLoad('riskIntelligence'),
};

/** Loads what one service has for the person, if it has a list for them. */
const loadList =
  (source: AlertSourceName): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) =>
    alertSources[source].hasList(getState()) && loads[source](dispatch);

/** The questions and reports of risk intelligence. Their filter comes with the account, maybe after the other alerts. */
export const getCheckingRequests = (): AppThunk<Promise<unknown>> => loadList('riskIntelligence');

/** What still lies in the tray is unread, though its service may be silent, or have no list for the person. */
const readTray = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const delivered = await localNotifications.delivered();
  for (const alert of delivered.map(({ userInfo }) => readUserInfo(userInfo))) {
    const list = alert && getState().knownReducer[alertSources[sourceOf(alert)].listName];
    if (alert && !list?.isKnown) dispatch(addNotified(alert));
  }
};

const patienceMs = 3000;

/** Loads what the inbox holds, from three services. A slow one holds nothing up that another has delivered. */
const loadInbox = (): AppThunk<Promise<void>> => async (dispatch) => {
  void attempt('INBOX: tray', () => dispatch(readTray()));
  const others = [dispatch(loadList('community')), dispatch(getCheckingRequests())];
  await dispatch(loadList('organisation'));
  await withTimeout(Promise.all(others), patienceMs).catch(() => undefined);
};

const loadFeed = inTurn(async (dispatch: AppDispatch) => void (await dispatch(getArdenixEvents())));

/**
 * Brings the inbox up to date, and with it the number on the icon. However many ask, one load is under way and one comes
 * after it. The community brand has a feed in place of an inbox.
 */
export const loadNewAlerts = (): AppThunk<Promise<void>> => (dispatch) =>
  featureManager.IsArdenixApp ? loadFeed(dispatch) : dispatch(loadInbox());

/** Loads the alerts at the person's own wish: the list shows that it is being refreshed. */
export const refreshAlerts = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(refreshAlertsPending(true));
  await dispatch(loadNewAlerts());
  dispatch(refreshAlertsSuccess(true));
};
