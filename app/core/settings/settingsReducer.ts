import { noWeatherSubscriptions, type WeatherSubscriptions } from '../config/WeatherSubscriptions';
import { createReducer, makeActionCreator, payloadInto } from '../store/createReducer';

/** `totalCount`, a count for each group, and a flag for each group and event type, joined. */
export interface SubscriptionsHelper {
  totalCount: number;
  [name: string]: number | boolean;
}

export interface SettingsState {
  /** "miles" or "km". */
  measurement?: string;
  measurementDistance?: string;
  allowLocationBasedAlerts: boolean;
  allowCommunityBasedEvents: boolean;
  allowGhosting: boolean;
  contactCardLocation: boolean;
  filters: { distance: string };
  subscriptionsHelper: SubscriptionsHelper;
  subscriptions: WeatherSubscriptions;
  isPreciseLocation?: boolean;
  isLocationReporting?: boolean;
}

const initialState: SettingsState = {
  measurement: undefined,
  measurementDistance: undefined,
  allowLocationBasedAlerts: false,
  allowCommunityBasedEvents: false,
  allowGhosting: false,
  contactCardLocation: true,
  filters: { distance: '25' },
  subscriptionsHelper: { totalCount: 0 },
  subscriptions: noWeatherSubscriptions,
};

const payloadCreator = <Payload>(type: string) => makeActionCreator<[payload: Payload]>(type, 'payload');

export const changeAllowLocationBasedAlerts = makeActionCreator<[allow: boolean]>(
  'CHANGE_SETTING_ALLOWLOCATIONBASED',
  'allow',
);
export const changeAllowCommunityBasedEvents = makeActionCreator<[allow: boolean]>(
  'CHANGE_SETTING_ALLOW_COMMUNITY_BASED_EVENTS',
  'allow',
);
export const changeSubscriptionsList = payloadCreator<WeatherSubscriptions>('CHANGE_SETTING_SUBSCRIPTIONS');
export const changeSubscriptionsHelper = payloadCreator<SubscriptionsHelper>(
  'CHANGE_SETTING_SUBSCRIPTIONS_HELPER',
);
export const changeMeasurement = payloadCreator<string>('CHANGE_MEASUREMENT');
export const changeMeasurementDistance = payloadCreator<string>('CHANGE_MEASUREMENT_DISTANCE');
export const changeGhostLocation = payloadCreator<{ ghosting?: boolean | number } | null>(
  'CHANGE_GHOST_LOCATION',
);
export const changePreciseLocation = payloadCreator<boolean>('CHANGE_PRECISE_LOCATION_SHARING');
export const changeLocationReporting = payloadCreator<boolean>('CHANGE_LOCATION_REPORTING_SHARING');
export const changeContactCardLocation = payloadCreator<boolean>('CHANGE_CONTACT_CARD_COUNTRY');
export const setRIDistanceFilter = payloadCreator<string>('SET_RI_DISTANCE_FILTER');

const into = payloadInto<SettingsState>();

export const settingsReducer = createReducer<SettingsState>(initialState, {
  CHANGE_SETTING_ALLOWLOCATIONBASED: (state, { allow }: { allow: boolean }) => ({
    ...state,
    allowLocationBasedAlerts: allow,
  }),
  CHANGE_SETTING_ALLOW_COMMUNITY_BASED_EVENTS: (state, { allow }: { allow: boolean }) => ({
    ...state,
    allowCommunityBasedEvents: allow,
  }),
  CHANGE_SETTING_SUBSCRIPTIONS: (state, { payload }: { payload: WeatherSubscriptions }) => ({
    ...state,
    subscriptions: { ...noWeatherSubscriptions, ...payload },
  }),
  CHANGE_SETTING_SUBSCRIPTIONS_HELPER: into('subscriptionsHelper'),
  CHANGE_MEASUREMENT: into('measurement'),
  CHANGE_MEASUREMENT_DISTANCE: into('measurementDistance'),
  CHANGE_GHOST_LOCATION: (state, { payload }: { payload?: { ghosting?: boolean | number } | null }) => ({
    ...state,
    allowGhosting: Boolean(payload?.ghosting),
  }),
  CHANGE_PRECISE_LOCATION_SHARING: into('isPreciseLocation'),
  CHANGE_LOCATION_REPORTING_SHARING: into('isLocationReporting'),
  CHANGE_CONTACT_CARD_COUNTRY: into('contactCardLocation'),
  SET_RI_DISTANCE_FILTER: (state, { payload }: { payload: string }) => ({
    ...state,
    filters: { distance: payload },
  }),
});
