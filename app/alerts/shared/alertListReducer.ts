import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import { ModalAction } from '../../core/store/modalActions';
import { dayjs } from '../../core/utils/dayjs';
import type { AlertId, AlertListItem, AlertResponse } from '../types';

export interface AlertListState {
  /** The inbox, newest first. */
  alerts: AlertListItem[];
  /** The first five. */
  recentAlerts: AlertListItem[];
  unreadAlerts: AlertListItem[];
  isLoading: boolean;
  isEmpty: boolean;
  isSearching: boolean;
  showToast: boolean;
  contentToast: string;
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
  isEmpty: true,
  isSearching: false,
  showToast: false,
  contentToast: '',
};

export const AlertListAction = Object.freeze({
  LOAD_ALERTS_PENDING: 'LOAD_ALERTS_PENDING',
  LOAD_ALERTS_SUCCESS: 'LOAD_ALERTS_SUCCESS',
  LOAD_ALERTS_ERROR: 'LOAD_ALERTS_ERROR',
  SEARCH_ALERTS: 'SEARCH_ALERTS',
  SEARCH_ALERTS_ERROR: 'SEARCH_ALERTS_ERROR',
  REFRESH_ALERTS_PENDING: 'REFRESH_ALERTS_PENDING',
  REFRESH_ALERTS_SUCCESS: 'REFRESH_ALERTS_SUCCESS',
  UPDATE_REPONSE_OPTION: 'UPDATE_REPONSE_OPTION',
  SHOW_TOAST: 'SHOW_TOAST',
  HIDE_TOAST: 'HIDE_TOAST',
  REMOVE_ALERTS: 'REMOVE_ALERTS',
  LOAD_RECENT_ALERTS: 'RECENT_ALERTS',
  EXTEND_ALERTS: 'EXTEND_ALERTS',
} as const);

type Payload = [payload: AlertListItem[]];

export const loadAlertsPending = makeActionCreator<[payload: unknown]>('LOAD_ALERTS_PENDING', 'payload');
export const loadAlertsSuccess = makeActionCreator<Payload>('LOAD_ALERTS_SUCCESS', 'payload');
export const loadAlertsError = makeActionCreator<[error: unknown]>('LOAD_ALERTS_ERROR', 'error');
export const searchAlerts = makeActionCreator<[searchString: string]>('SEARCH_ALERTS', 'searchString');
export const refreshAlertsPending = makeActionCreator<[payload: unknown]>(
  'REFRESH_ALERTS_PENDING',
  'payload',
);
export const refreshAlertsSuccess = makeActionCreator<Payload>('REFRESH_ALERTS_SUCCESS', 'payload');
export const updateResponseOptions = makeActionCreator<[alertId: AlertId, responses: AlertResponse[]]>(
  'UPDATE_REPONSE_OPTION',
  'alertId',
  'responses',
);
export const showToast = makeActionCreator<[content: string]>('SHOW_TOAST', 'content');
export const hideToast = makeActionCreator('HIDE_TOAST');
export const removeAlerts = makeActionCreator<[alertIds: AlertId[]]>('REMOVE_ALERTS', 'alertIds');
export const loadRecentAlerts = makeActionCreator<Payload>(AlertListAction.LOAD_RECENT_ALERTS, 'payload');
export const extendAlertsAlerts = makeActionCreator<Payload>('EXTEND_ALERTS', 'payload');

/** Equal times keep their order; an unreadable time counts as the oldest. */
export const sortNewestFirst = (alerts: readonly AlertListItem[]): AlertListItem[] =>
  alerts
    .map((alert) => ({ alert, time: dayjs.utc(alert.sentOn ?? NaN).valueOf() || 0 }))
    .sort((a, b) => b.time - a.time)
    .map(({ alert }) => alert);

const hasText = (text: string | undefined, wanted: string): boolean =>
  text?.toLowerCase().includes(wanted) ?? false;

const search = (alerts: AlertListItem[], text: string): AlertListItem[] => {
  const wanted = text.toLowerCase();
  return alerts.filter(({ initiator, message }) => hasText(initiator, wanted) || hasText(message, wanted));
};

const mapSearch = (state: AlertListState): AlertListState => {
  const { alerts, searchString } = state;
  const filteredAlerts = searchString ? search(alerts, searchString) : alerts;
  return { ...state, isSearching: Boolean(searchString), filteredAlerts };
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

interface Loaded {
  payload: AlertListItem[];
}

interface Answered {
  alertId: AlertId;
  responses: AlertResponse[];
}

export const alertListReducer = createReducer(initialState, {
  LOAD_ALERTS_PENDING: (state) => ({ ...state, isLoading: true }),
  LOAD_ALERTS_SUCCESS: (state, { payload }: Loaded) =>
    mapAlerts({ ...state, alerts: payload, isLoading: false, error: undefined }),
  LOAD_ALERTS_ERROR: (state, { error }: { error: unknown }) => ({
    ...state,
    isLoading: false,
    isRefreshing: false,
    error,
  }),
  SEARCH_ALERTS: (state, { searchString }: { searchString: string }) => mapSearch({ ...state, searchString }),
  REFRESH_ALERTS_PENDING: (state) => mapAlerts({ ...state, isRefreshing: true }),
  REFRESH_ALERTS_SUCCESS: (state, { payload }: Loaded) =>
    mapAlerts({ ...state, alerts: payload, isRefreshing: false, error: undefined }),
  UPDATE_REPONSE_OPTION: (state, { alertId, responses }: Answered) => {
    const update = (alert: AlertListItem) => (alert.id === alertId ? { ...alert, responses } : alert);
    return mapAlerts({
      ...state,
      alerts: state.alerts.map(update),
      recentAlerts: state.recentAlerts.map(update),
    });
  },
  SHOW_TOAST: (state, { content }: { content: string }) => ({
    ...state,
    contentToast: content,
    showToast: true,
  }),
  HIDE_TOAST: (state) => ({ ...state, showToast: false }),
  REMOVE_ALERTS: (state, { alertIds }: { alertIds: AlertId[] }) => {
    const removed = new Set(alertIds);
    return mapAlerts({ ...state, alerts: state.alerts.filter(({ id }) => !removed.has(id)) });
  },
  [AlertListAction.LOAD_RECENT_ALERTS]: (state, { payload }: Loaded) =>
    mapRecentAlerts({ ...state, alerts: payload, isLoading: false, error: undefined }),
  EXTEND_ALERTS: (state, { payload }: Loaded) =>
    mapRecentAlerts({ ...state, alerts: merge([...state.alerts, ...payload]) }),
  [ModalAction.CLOSE_GENERIC_ERROR]: (state) => ({
    ...state,
    error: undefined,
    isLoading: false,
    isRefreshing: false,
  }),
});
