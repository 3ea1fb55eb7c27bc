/*
 * Keeps one list of alerts per service in `told` and derives the whole inbox from them. The
 * handlers that change alerts build a new `told` and hand it to `join`, which merges, sorts and
 * slices it afresh; the derived lists are not edited on their own, as the next `join` would
 * overwrite that. `join` ends in `mapSearch`, so a search text stays applied when alerts arrive or
 * go. The two refresh actions only turn a flag on and off and bring no alerts with them.
 */
import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import { dayjs } from '../../core/utils/dayjs';
import { createSearch } from '../../core/utils/plainText';
import {
  type AlertId,
  type AlertListItem,
  type AlertRef,
  type AlertResponse,
  type AlertSourceName,
  keyOf,
  sourceOf,
} from '../types';

type Alerts = readonly AlertListItem[];

export interface AlertListState {
  /** What each service has said last, and what its messages have announced since. */
  told: Readonly<Record<AlertSourceName, Alerts>>;
  /** The inbox, newest first. */
  alerts: AlertListItem[];
  /** The first five. */
  recentAlerts: AlertListItem[];
  /**
   * Those whose `read` is exactly false. An alert without that mark is missing here, though it is
   * in `alerts`.
   */
  unreadAlerts: AlertListItem[];
  /** What the inbox shows: the alerts that the search text leaves. */
  filteredAlerts?: AlertListItem[];
  /**
   * Survives loads and deletions, since `join` spreads the old state. While it is empty or
   * undefined, nothing is filtered out.
   */
  searchString?: string;
  isRefreshing?: boolean;
}

export const initialState: AlertListState = {
  told: { organisation: [], community: [], riskIntelligence: [] },
  alerts: [],
  recentAlerts: [],
  unreadAlerts: [],
};

export interface AlertListActions {
  SEARCH_ALERTS: { searchString: string };
  REFRESH_ALERTS_PENDING: { payload: unknown };
  REFRESH_ALERTS_SUCCESS: { payload: unknown };
  /** Only the organisation's can be deleted. */
  REMOVE_ALERTS: { alertIds: AlertId[] };
  /**
   * The responses replace the alert's earlier ones; they are not added to them.
   */
  UPDATE_REPONSE_OPTION: { alert: AlertRef; responses: AlertResponse[] };
  /** All that a service has for the person now. */
  RECENT_ALERTS: { payload: Alerts; source: AlertSourceName };
  /** What the phone has kept of all services. */
  RESTORE_ALERTS: { payload: Alerts };
  /** One more, which its service's list may lack yet. */
  EXTEND_ALERTS: { payload: AlertListItem; source: AlertSourceName };
  READ_ALERT_SUCCESS: { payload: AlertRef };
}

const action = makeActionCreator<AlertListActions>();

export const searchAlerts = action('SEARCH_ALERTS', 'searchString');
export const refreshAlertsPending = action('REFRESH_ALERTS_PENDING', 'payload');
export const refreshAlertsSuccess = action('REFRESH_ALERTS_SUCCESS', 'payload');
export const removeAlerts = action('REMOVE_ALERTS', 'alertIds');
export const updateResponseOptions = action('UPDATE_REPONSE_OPTION', 'alert', 'responses');
export const loadRecentAlerts = action('RECENT_ALERTS', 'payload', 'source');
export const restoreAlerts = action('RESTORE_ALERTS', 'payload');
export const extendAlertsAlerts = action('EXTEND_ALERTS', 'payload', 'source');
export const readAlertSuccess = action('READ_ALERT_SUCCESS', 'payload');

/** Equal times keep their order; an unreadable time counts as the oldest. */
const sortNewestFirst = (alerts: Alerts): AlertListItem[] =>
  alerts
    .map((alert) => ({ alert, time: dayjs.utc(alert.sentOn ?? NaN).valueOf() || 0 }))
    .sort((a, b) => b.time - a.time)
    .map(({ alert }) => alert);

/**
 * Looks at the initiator and the message only: a word that stands just in the title finds nothing.
 */
const search = createSearch<AlertListItem>(({ initiator, message }) => [initiator, message]);

/**
 * Needs `alerts` to be up to date in the state it gets. Without a search text `filteredAlerts` is
 * the very same array as `alerts`, not a copy.
 */
const mapSearch = (state: AlertListState): AlertListState => {
  const { alerts, searchString } = state;
  const filteredAlerts = searchString ? search(alerts, searchString) : alerts;
  return { ...state, filteredAlerts };
};

const recentCount = 5;

/** One list from all services. A service can pass on what another one sends. */
const join = (state: AlertListState, told: AlertListState['told']): AlertListState => {
  // The last entry with a key wins, but it takes the place of the first. If the organisation
  // passes on community alert 7, both copies have the key "community 7", and the community's own
  // copy stays, because its list comes later in `told`.
  const byKey = new Map(Object.values(told).flatMap((alerts) => alerts.map((each) => [keyOf(each), each])));
  const alerts = sortNewestFirst([...byKey.values()]);
  return mapSearch({
    ...state,
    told,
    alerts,
    recentAlerts: alerts.slice(0, recentCount),
    unreadAlerts: alerts.filter(({ read }) => read === false),
  });
};

/**
 * Updates all three lists, because copies of one alert can stand in more than one of them: if only
 * one copy were changed, `join` might pick the stale one. A key that no list has changes no alert.
 */
const change = (state: AlertListState, changed: AlertRef, news: Partial<AlertListItem>): AlertListState => {
  const key = keyOf(changed);
  const update = (alerts: Alerts) =>
    alerts.map((alert) => (keyOf(alert) === key ? { ...alert, ...news } : alert));
  const { organisation, community, riskIntelligence } = state.told;
  return join(state, {
    organisation: update(organisation),
    community: update(community),
    riskIntelligence: update(riskIntelligence),
  });
};

export const alertListReducer = createReducer<AlertListState, AlertListActions>(initialState)({
  SEARCH_ALERTS: (state, { searchString }) => mapSearch({ ...state, searchString }),
  REFRESH_ALERTS_PENDING: (state) => ({ ...state, isRefreshing: true }),
  REFRESH_ALERTS_SUCCESS: (state) => ({ ...state, isRefreshing: false }),
  REMOVE_ALERTS: (state, { alertIds }) => {
    // A set compares exactly, so the id 7 does not remove an alert with the id "7".
    const removed = new Set(alertIds);
    const organisation = state.told.organisation.filter(({ id }) => !removed.has(id));
    return join(state, { ...state.told, organisation });
  },
  // Replaces the list of this one service, with whatever EXTEND_ALERTS had added to it; an empty
  // payload empties it. The other two lists stay as they are.
  RECENT_ALERTS: (state, { payload, source }) => join(state, { ...state.told, [source]: payload }),
  RESTORE_ALERTS: (state, { payload }) => {
    // Sorts by the marks of the alert, not by the list it once stood in: a community alert that
    // the organisation passed on comes back under the community.
    const from = (source: AlertSourceName) => payload.filter((alert) => sourceOf(alert) === source);
    return join(state, {
      organisation: from('organisation'),
      community: from('community'),
      riskIntelligence: from('riskIntelligence'),
    });
  },
  EXTEND_ALERTS: (state, { payload, source }) => {
    const known = state.told[source];
    // Only the list of the given service is searched. A known alert returns the same state object,
    // so its `read` and `responses` are kept and nothing is derived again.
    const isKnown = known.some((alert) => keyOf(alert) === keyOf(payload));
    return isKnown ? state : join(state, { ...state.told, [source]: [...known, payload] });
  },
  UPDATE_REPONSE_OPTION: (state, { alert, responses }) => change(state, alert, { responses }),
  // `join` filters anew, so the alert leaves `unreadAlerts` in the same step.
  READ_ALERT_SUCCESS: (state, { payload }) => change(state, payload, { read: true }),
});
