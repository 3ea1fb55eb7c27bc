import { createReducer, makeActionCreator } from './createReducer';

/** The person's feature flags; an absent one is off. */
export interface FeaturePermissions {
  isNotificationRangeOn?: boolean;
  isCheckinOn?: boolean;
  isReportsOn?: boolean;
  isNotificationsOn?: boolean;
  isSentrelOn?: boolean;
  isSOSOn?: boolean;
  isSOSTimerOn?: boolean;
  isEventFeedOn?: boolean;
  isTravelItineraryOn?: boolean;
  isTravelCountryIntelOn?: boolean;
  isTravelCityIntelOn?: boolean;
  isTravelCovidIntelOn?: boolean;
  isRIGhostingOn?: boolean;
  isPreciseLocationOn?: boolean;
  isRIEventOn?: boolean;
  RIProximityFeedOn?: boolean;
  isLocationReportingOn?: boolean;
}

export type SenderMenuKey =
  | 'Alerts'
  | 'Inbox'
  | 'Scenario'
  | 'Incidents'
  | 'Contacts'
  | 'Groups'
  | 'Schedules'
  | 'Reports'
  | 'Subscriptions'
  | 'Configure'
  | 'Settings'
  | 'Support';

/** Which entries of the sender's menu the person may use. */
export type SidebarPermissions = Partial<Record<SenderMenuKey, boolean>>;

export interface PermissionsState {
  featurePermissions: FeaturePermissions;
  permissions: SidebarPermissions;
}

const initialState: PermissionsState = {
  featurePermissions: {
    isNotificationRangeOn: false,
    isCheckinOn: false,
    isReportsOn: false,
    isNotificationsOn: false,
    isSentrelOn: false,
    isSOSOn: false,
    isSOSTimerOn: false,
    isEventFeedOn: false,
    isTravelItineraryOn: false,
    isTravelCountryIntelOn: false,
    isTravelCityIntelOn: false,
    isTravelCovidIntelOn: false,
  },
  permissions: {},
};

export const PermissionsAction = Object.freeze({
  LOAD_PERMISSIONS_SUCCESS: 'LOAD_PERMISSIONS_SUCCESS',
  SET_FEATURE_PERMISSIONS: 'SET_FEATURE_PERMISSIONS',
});

export interface SidebarPermissionsAnswer {
  /** Missing for people without any rights at the console. */
  permissions?: SidebarPermissions | null;
}

export interface PermissionsActions {
  LOAD_PERMISSIONS_SUCCESS: { payload: SidebarPermissionsAnswer };
  SET_FEATURE_PERMISSIONS: { payload: FeaturePermissions };
}

/** Until the profile has come, every right is off: that doesn't mean that the person lacks it. */
export const areRightsKnown = ({ featurePermissions }: PermissionsState): boolean =>
  featurePermissions.RIProximityFeedOn !== undefined;

const action = makeActionCreator<PermissionsActions>();

export const loadPermissionsSuccess = action(PermissionsAction.LOAD_PERMISSIONS_SUCCESS, 'payload');
export const setFeaturePermissions = action(PermissionsAction.SET_FEATURE_PERMISSIONS, 'payload');

export const permissionsReducer = createReducer<PermissionsState, PermissionsActions>(initialState)({
  LOAD_PERMISSIONS_SUCCESS: (state, { payload }) => ({
    ...state,
    permissions: payload.permissions ?? {},
  }),
  SET_FEATURE_PERMISSIONS: (state, { payload }) => ({
    ...state,
    featurePermissions: payload,
  }),
});
