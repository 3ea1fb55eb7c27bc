import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import { ModalAction, type ModalActions } from '../../core/store/modalActions';
import { dayjs } from '../../core/utils/dayjs';
import type { AlertId, AlertListItem, AlertResponse } from '../types';

export interface AlertListState {
  /** The inbox, newest first. */
  alerts: AlertListItem[];
  /** The first five. */
  recentAlerts: AlertListItem[];
  unreadAlerts: AlertListItem[];
  isLoading: boolean;
  /** One load has ended well: the list is more than what others have put into it. */
  isLoaded?: boolean;
  /** What the inbox shows: the alerts that the search text leaves. */
  filteredAlerts?: AlertListItem[];
  searchString?: string;
  isRefreshing?: boolean;
  /** The last load failure: a status or what was thrown. */
  error?: unknown;
}

export const initialState: AlertListState = {
  alerts: [],
  recentAlerts: [],
  unreadAlerts: [],
  isLoading: true,
};

export const AlertListAction = Object.freeze({
  LOAD_ALERTS_PENDING: 'LOAD_ALERTS_PENDING',
  LOAD_ALERTS_ERROR: 'LOAD_ALERTS_ERROR',
  SEARCH_ALERTS: 'SEARCH_ALERTS',
  REFRESH_ALERTS_PENDING: 'REFRESH_ALERTS_PENDING',
  REFRESH_ALERTS_SUCCESS: 'REFRESH_ALERTS_SUCCESS',
  UPDATE_REPONSE_OPTION: 'UPDATE_REPONSE_OPTION',
  REMOVE_ALERTS: 'REMOVE_ALERTS',
  LOAD_RECENT_ALERTS: 'RECENT_ALERTS',
  EXTEND_ALERTS: 'EXTEND_ALERTS',
} as const);

export interface AlertListActions {
  LOAD_ALERTS_PENDING: { payload: unknown };
  LOAD_ALERTS_ERROR: { error: unknown };
  SEARCH_ALERTS: { searchString: string };
  REFRESH_ALERTS_PENDING: { payload: unknown };
  REFRESH_ALERTS_SUCCESS: { payload: AlertListItem[] };
  UPDATE_REPONSE_OPTION: { alertId: AlertId; responses: AlertResponse[] };
  REMOVE_ALERTS: { alertIds: AlertId[] };
  RECENT_ALERTS: { payload: AlertListItem[] };
  /** What risk intelligence has for the person now: it takes the place of what it had before. */
  EXTEND_ALERTS: { payload: AlertListItem[] };
}

const action = makeActionCreator<AlertListActions>();

export const loadAlertsPending = action('LOAD_ALERTS_PENDING', 'payload');
export const loadAlertsError = action('LOAD_ALERTS_ERROR', 'error');
export const searchAlerts = action('SEARCH_ALERTS', 'searchString');
export const refreshAlertsPending = action('REFRESH_ALERTS_PENDING', 'payload');
export const refreshAlertsSuccess = action('REFRESH_ALERTS_SUCCESS', 'payload');
export const updateResponseOptions = action('UPDATE_REPONSE_OPTION', 'alertId', 'responses');
export const removeAlerts = action('REMOVE_ALERTS', 'alertIds');
export const loadRecentAlerts = action(AlertListAction.LOAD_RECENT_ALERTS, 'payload');
export const extendAlertsAlerts = action('EXTEND_ALERTS', 'payload');

/** Equal times keep their order; an unreadable time counts as the oldest. */
export const sortNewestFirst = (alerts: readonly AlertListItem[]): AlertListItem[] =>
  alerts
    .map((alert) => ({ alert, time: dayjs.utc(alert.sentOn ?? NaN).valueOf() || 0 }))
    .sort((a, b) => b.time - a.time)
    .map(({ alert }) => alert);

const search = (alerts: AlertListItem[], text: string): AlertListItem[] => {
  const wanted = text.toLowerCase();
  return alerts.filter(({ initiator, message }) =>
    [initiator, message].some((each) => each.toLowerCase().includes(wanted)),
  );
};

const mapSearch = (state: AlertListState): AlertListState => {
  const { alerts, searchString } = state;
  const filteredAlerts = searchString ? search(alerts, searchString) : alerts;
  return { ...state, filteredAlerts };
};

/** The lists that follow from the alerts and the search text. */
const mapAlerts = (state: AlertListState): AlertListState => ({
  ...mapSearch(state),
  unreadAlerts: state.alerts.filter(({ read }) => read === false),
});

const recentCount = 5;
const mapRecentAlerts = (state: AlertListState): AlertListState =>
  mapAlerts({ ...state, recentAlerts: state.alerts.slice(0, recentCount) });

/** One alert for each id: the last one, at the place of the first. */
const merge = (alerts: AlertListItem[]): AlertListItem[] =>
  sortNewestFirst([...new Map(alerts.map((alert) => [alert.id, alert])).values()]);

/**
 * Whether the list is all there is. After a failed load, no alerts doesn't mean all clear; a new load after a good
 * one changes nothing until it has ended.
 */
export const readInboxLoad = (state: AlertListState): 'running' | 'failed' | 'done' => {
  if (state.isLoaded && state.error === undefined) return 'done';
  return state.isLoading ? 'running' : 'failed';
};

const loaded = { isLoading: false, isLoaded: true, error: undefined } as const;

export const alertListReducer = createReducer<AlertListState, AlertListActions & ModalActions>(initialState)({
  LOAD_ALERTS_PENDING: (state) => ({ ...state, isLoading: true }),
  LOAD_ALERTS_ERROR: (state, { error }) => ({
    ...state,
    isLoading: false,
    isRefreshing: false,
    error,
  }),
  SEARCH_ALERTS: (state, { searchString }) => mapSearch({ ...state, searchString }),
  REFRESH_ALERTS_PENDING: (state) => mapAlerts({ ...state, isRefreshing: true }),
  REFRESH_ALERTS_SUCCESS: (state, { payload }) =>
    mapAlerts({ ...state, alerts: payload, isRefreshing: false, error: undefined }),
  UPDATE_REPONSE_OPTION: (state, { alertId, responses }) => {
    const update = (alert: AlertListItem) => (alert.id === alertId ? { ...alert, responses } : alert);
    return mapAlerts({
      ...state,
      alerts: state.alerts.map(update),
      recentAlerts: state.recentAlerts.map(update),
    });
  },
  REMOVE_ALERTS: (state, { alertIds }) => {
    const removed = new Set(alertIds);
    return mapAlerts({ ...state, alerts: state.alerts.filter(({ id }) => !removed.has(id)) });
  },
  [AlertListAction.LOAD_RECENT_ALERTS]: (state, { payload }) =>
    mapRecentAlerts({ ...state, ...loaded, alerts: payload }),
  EXTEND_ALERTS: (state, { payload }) => {
    const others = state.alerts.filter(({ isRIFeed }) => !isRIFeed);
    return mapRecentAlerts({ ...state, alerts: merge([...others, ...payload]) });
  },
  [ModalAction.CLOSE_GENERIC_ERROR]: (state) => ({
    ...state,
    error: undefined,
    isLoading: false,
    isRefreshing: false,
  }),
});
