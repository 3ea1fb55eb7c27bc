/*
 * Keeps the settings as one slice of the store: its shape, its start values, the action creators
 * and the reducer that applies them. `SettingsActions` ties each action type to the fields it
 * carries, and creators and reducer are both typed from it, so a new setting needs an entry there,
 * a creator and a handler. Nothing here touches storage; whoever restores or changes a setting
 * reads or writes the phone and dispatches these actions.
 */
import { noWeatherSubscriptions, type WeatherSubscriptions } from '../config/WeatherSubscriptions';
import { createReducer, makeActionCreator, payloadInto } from '../store/createReducer';

/** `totalCount`, a count for each group, and a flag for each group and event type, joined. */
export interface SubscriptionsHelper {
  totalCount: number;
  /**
   * Names are joined without a separator: Hot and "Excessive Heat" give "HotExcessive Heat". A
   * group's own name holds a number and a joined name a flag, which this type can't tell apart.
   */
  [name: string]: number | boolean;
}

export interface SettingsState {
  /** "miles" or "km". */
  measurement?: string;
  measurementDistance?: string;
  /**
   * Off until the restore has run, which turns it on when nothing is stored.
   */
  allowLocationBasedAlerts: boolean;
  allowCommunityBasedEvents: boolean;
  /** The organisation doesn't see where the person is. Absent while nobody knows. */
  allowGhosting?: boolean;
  contactCardLocation: boolean;
  /**
   * Text, as it lies in storage, such as "25".
   */
  filters: { distance: string };
  subscriptionsHelper: SubscriptionsHelper;
  subscriptions: WeatherSubscriptions;
  isPreciseLocation?: boolean;
  isLocationReporting?: boolean;
}

/**
 * `allowGhosting` is left out on purpose of the type: while it is absent, `isHidden` answers true.
 */
const initialState: SettingsState = {
  measurement: undefined,
  measurementDistance: undefined,
  allowLocationBasedAlerts: false,
  allowCommunityBasedEvents: false,
  contactCardLocation: true,
  filters: { distance: '25' },
  subscriptionsHelper: { totalCount: 0 },
  subscriptions: noWeatherSubscriptions,
};

/** Whoever may want to hide stays hidden until somebody has said otherwise. */
export const isHidden = ({ allowGhosting }: SettingsState): boolean => allowGhosting !== false;

/**
 * Two actions carry their value as `allow`, the others as `payload`; the second argument of each
 * creator below names that field.
 */
export interface SettingsActions {
  CHANGE_SETTING_ALLOWLOCATIONBASED: { allow: boolean };
  CHANGE_SETTING_ALLOW_COMMUNITY_BASED_EVENTS: { allow: boolean };
  CHANGE_SETTING_SUBSCRIPTIONS: { payload: WeatherSubscriptions };
  CHANGE_SETTING_SUBSCRIPTIONS_HELPER: { payload: SubscriptionsHelper };
  CHANGE_MEASUREMENT: { payload: string };
  CHANGE_MEASUREMENT_DISTANCE: { payload: string };
  CHANGE_GHOST_LOCATION: { payload: { ghosting: boolean } };
  CHANGE_PRECISE_LOCATION_SHARING: { payload: boolean };
  CHANGE_LOCATION_REPORTING_SHARING: { payload: boolean };
  /**
   * The type speaks of a country, but the value goes into `contactCardLocation`.
   */
  CHANGE_CONTACT_CARD_COUNTRY: { payload: boolean };
  SET_RI_DISTANCE_FILTER: { payload: string };
}

const action = makeActionCreator<SettingsActions>();

export const changeAllowLocationBasedAlerts = action('CHANGE_SETTING_ALLOWLOCATIONBASED', 'allow');
export const changeAllowCommunityBasedEvents = action('CHANGE_SETTING_ALLOW_COMMUNITY_BASED_EVENTS', 'allow');
export const changeSubscriptionsList = action('CHANGE_SETTING_SUBSCRIPTIONS', 'payload');
export const changeSubscriptionsHelper = action('CHANGE_SETTING_SUBSCRIPTIONS_HELPER', 'payload');
export const changeMeasurement = action('CHANGE_MEASUREMENT', 'payload');
export const changeMeasurementDistance = action('CHANGE_MEASUREMENT_DISTANCE', 'payload');
export const changeGhostLocation = action('CHANGE_GHOST_LOCATION', 'payload');
export const changePreciseLocation = action('CHANGE_PRECISE_LOCATION_SHARING', 'payload');
export const changeLocationReporting = action('CHANGE_LOCATION_REPORTING_SHARING', 'payload');
export const changeContactCardLocation = action('CHANGE_CONTACT_CARD_COUNTRY', 'payload');
export const setRIDistanceFilter = action('SET_RI_DISTANCE_FILTER', 'payload');

const into = payloadInto<SettingsState>();

/**
 * `LOGOUT_SUCCESS` joins the map for the reducer alone; `action` above knows nothing of it.
 */
export const settingsReducer = createReducer<SettingsState, SettingsActions & { LOGOUT_SUCCESS: object }>(
  initialState,
)({
  CHANGE_SETTING_ALLOWLOCATIONBASED: (state, { allow }) => ({
    ...state,
    allowLocationBasedAlerts: allow,
  }),
  CHANGE_SETTING_ALLOW_COMMUNITY_BASED_EVENTS: (state, { allow }) => ({
    ...state,
    allowCommunityBasedEvents: allow,
  }),
  // The payload is laid over the defaults and not over the former choices: after a payload with
  // only Marine, a Hot from before is gone. The spread is one level deep, so a group that is given
  // replaces the whole default group.
  CHANGE_SETTING_SUBSCRIPTIONS: (state, { payload }) => ({
    ...state,
    subscriptions: { ...noWeatherSubscriptions, ...payload },
  }),
  CHANGE_SETTING_SUBSCRIPTIONS_HELPER: into('subscriptionsHelper'),
  CHANGE_MEASUREMENT: into('measurement'),
  CHANGE_MEASUREMENT_DISTANCE: into('measurementDistance'),
  CHANGE_GHOST_LOCATION: (state, { payload }) => ({ ...state, allowGhosting: payload.ghosting }),
  // Whose choices they were has left. The others belong to the phone.
  LOGOUT_SUCCESS: ({ allowGhosting: _hidden, isLocationReporting: _reporting, ...state }) => state,
  CHANGE_PRECISE_LOCATION_SHARING: into('isPreciseLocation'),
  CHANGE_LOCATION_REPORTING_SHARING: into('isLocationReporting'),
  CHANGE_CONTACT_CARD_COUNTRY: into('contactCardLocation'),
  // `filters` is replaced as a whole. A second field in it would be lost here unless it were
  // spread as well.
  SET_RI_DISTANCE_FILTER: (state, { payload }) => ({
    ...state,
    filters: { distance: payload },
  }),
});
