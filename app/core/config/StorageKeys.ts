/**
 * The keys of everything that stays on the device.
 * A key keeps its text for ever: installed applications have stored values under it.
 */
export const StorageKeys = Object.freeze({
  // Kept in the secure storage by the token store
  JWT: 'jwt',
  ACCESS_TOKEN: 'access_token',
  REFRESH_TOKEN: 'refresh_token',
  DEVICE_TOKEN: 'fcmToken',
  RIVO_TOKEN: 'RIVO_TOKEN',
  RISK_LINE: 'RISK_LINE',

  // Environment
  CURRENT_ENVIRONMENT: 'current_environment',
  CURRENT_ENV_NAME: 'env_name',
  CURRENT_ENV_NAME_SE: 'env_name_se',
  CURRENT_URL: 'url',
  SSL_HV: 'SSL_HV',
  SSL_SE: 'SSL_SE',

  // Start-up and permissions
  FIRST_INSTALL_KEY: 'FIRST_INSTALL_KEY',
  URL_KEY: 'URL',
  NOTIFICATION_ONBOARDING_DONE: 'NOTIFICATION_ONBOARDING_DONE',
  LOCATION_ONBOARDING_DONE: 'LOCATION_ONBOARDING_DONE',
  /** What the person has said to the questions of the onboarding: "true" or "false". */
  NOTIFICATIONS_ALLOWED: 'notificationsAllowed',
  LOCATIONS_ALLOWED: 'locationsAllowed',
  SAVED_ACCURACY_VALUE: 'SAVED_ACCURACY_VALUE',
  LOCATION_SHARING_ONE_WEEK_TIMESTAMP: 'LOCATION_SHARING_ONE_WEEK_TIMESTAMP',
  MEASUREMENT: 'MEASUREMENT',
  MEASUREMENT_DISTANCES: 'MEASUREMENT_DISTANCES',
  PREVIOUS_DAYS: 'PREVIOUS_DAYS',
  IS_SHOW_FEED_EVENTS: 'IS_SHOW_FEED_EVENTS',
  RI_EVENTS: 'RI_EVENTS',

  // Settings
  SETTINGS: Object.freeze({
    ALLOW_LOCATION_BASED_ALERTS: 'ALLOW_LOCATION_BASED_ALERTS',
    /** Stored with the id of the signed-in profile put before it. */
    ALLOW_COMMUNITY_BASED_EVENTS: 'ALLOW_COMMUNITY_BASED_EVENTS',
    SUBSCRIPTIONS: 'SUBSCRIPTION',
    SUBSCRIPTIONS_HELPER: 'SUBSCRIPTIONS_HELPER',
    /** The person's setting; the developer switch of this name has a key of its own. */
    PRECISE_LOCATION_SHARING: 'PRECISE_LOCATION_SHARING',
    GHOST_LOCATION: 'GHOST_LOCATION',
  } as const),
  FILTERS: Object.freeze({ DISTANCE: 'distanceFilter' } as const),

  // Developer switches
  IS_SELECT_ALL_ON: 'IS_SELECT_ALL_ON',
  IS_FILTER_OPTION_ON: 'IS_FILTER_OPTION_ON',
  IS_INTERNAL_CONFERENCE_ON: 'IS_INTERNAL_CONFERENCE_ON',
  IS_UPDATE_APP_ON: 'IS_UPDATE_APP_ON',
  IS_MOCK_DATA_HIDDEN: 'IS_MOCK_DATA_HIDDEN',
  USE_MOCK_DATA: 'USE_MOCK_DATA',
  IS_WEATHER_ON: 'IS_WEATHER_ON',
  IS_SHOW_DEVICE_ID: 'IS_SHOW_DEVICE_ID',
  IS_MAP_ALERT_DETAILS_ON: 'IS_MAP_ALERT_DETAILS_ON',
  IS_NOTIFICATION_RANGE_ON: 'IS_NOTIFICATION_RANGE_ON',
  IS_USER_LOCATION_ON: 'IS_USER_LOCATION_ON',
  SOS_MULTIPLE_NUMBER_ON: 'SOS_MULTIPLE_NUMBER_ON',
  RI_PANIC_NUMBER: 'RIPanicNumber',
  PRECISE_LOCATION_SHARING: 'PreciseLocationSharing',
  GEOFENCE_BOUNDARY: 'GEOFENCE_BOUNDARY',
  MOCK_DOWNLOAD_LINK: 'MOCK_DOWNLOAD_LINK',

  // Sign-in and session
  IS_LOGGED_IN: 'IS_LOGGED_IN',
  USER_DETAILS: 'USER_DETAILS',
  /** In the secure storage: every account comes with its tokens. */
  ACCOUNT_LIST: 'account_list',
  /** In the secure storage, too: what the session brings that is about to begin. */
  NEXT_SESSION: 'NEXT_SESSION',
  /** In the secure storage, too: where the code went that somebody is about to sign in with. */
  REQUESTED_CODE: 'REQUESTED_CODE',
  /** There are still things of the last person on the phone. */
  IS_CLEARING_UP: 'IS_CLEARING_UP',
  /** In the secure storage, too: sessions that the person has left and the service still keeps. */
  LEFT_SESSIONS: 'LEFT_SESSIONS',
  /** Pages of the portals that don't know yet that their person has signed out. */
  LEFT_PORTALS: 'LEFT_PORTALS',
  LOGIN_TOKEN_EXPIRY: 'LOGIN_TOKEN_EXPIRY',
  CURRENTWORKSPACE: 'CURRENTWORKSPACE',
  CURRENT_USERNAME: 'CURRENT_USERNAME',
  CURRENTBRAND: 'CURRENTBRAND',
  LOGIN_TYPE: 'LOGIN_TYPE',
  USER_TYPE: 'USER_TYPE',
  IS_AUTH_VIEW: 'IS_AUTH_VIEW',
  IS_SESSION_EXPIRED: 'IS_SESSION_EXPIRED',
  /** The last person has left by their own wish: alerts that still come for them aren't shown. */
  HAS_SIGNED_OUT: 'HAS_SIGNED_OUT',
  SESSION_START_TIME: 'SESSION_START_TIME',
  INVITATION_CODE: 'INVITATION_CODE',
  INVITATION_CODE_INFO: 'INVITATION_CODE_INFO',
  VYN_USER_CONTACT_ID: 'VYN_USER_CONTACT_ID',
  IS_REGISTRATION_IN_PROGRESS: 'IS_REGISTRATION_IN_PROGRESS',

  // Languages. The two odd texts are what installed applications hold.
  SELECTED_LANGUAGE: 'SELECTED_LANGUAGE',
  DEVICE_LOCALE: 'en_US',
  DISPLAY_RTL: 'false',

  // Features
  /** In the secure storage: under which push token and language the service knows the phone, and for whom. */
  TOLD_PHONE: 'TOLD_PHONE',
  GEOFENCES: 'geofences',
  CURRENT_POS: 'CURRENT_POS',
  /** In the secure storage: what was sent and isn't settled yet. It may wait for its person over a sign-out. */
  SENT: 'SENT',
  /** In the secure storage: what the services have said and somebody needs without a network. */
  KNOWN: 'KNOWN',
  /** Followed by the id of a feed item. */
  CHECK_IN_REQUEST: '@checkinRequest_',
  EMERGENCY_NUMBER_LIST: '@EMERGENCY_NUMBER_LIST',
  CUSTOM_EMERGENCY_NUMBER: '@CUSTOM_EMERGENCY_NUMBER',
  EMERGENCY_LIST_VERSION: '@EMERGENCY_LIST_VERSION',
  /** The country whose emergency numbers the phone has shown last. */
  EMERGENCY_COUNTRY: '@EMERGENCY_COUNTRY',
  RECENT_TIMER: 'RECENT_TIMER',
  VIZE_ZIDUV_TIMER: 'VIZE_ZIDUV_TIMER',
  /** A timer that has run out while nobody was there to read so. */
  ENDED_TIMER: 'ENDED_TIMER',
  CHECKIN_ADDRESS: 'CHECKIN_ADDRESS',
  /** In the secure storage: an incident report that somebody is writing. */
  INCIDENT_DRAFT: 'INCIDENT_DRAFT',
  CHECKIN_ACCESSED: '@checkInAccessed',
  RECENT_SEARCHES: 'RECENT_SEARCHES',
  RI: Object.freeze({
    ID: 'RI_ID',
    /** In the secure storage. */
    CONTENT_KEY: 'RI_CONTENT_KEY',
    FEATURE_LOCATION_REPORTING: 'FEATURE_LOCATION_REPORTING',
    /** From where the service measures what is near. */
    REPORTED_PLACE: 'RI_REPORTED_PLACE',
    USERS_WITH_LOCATION_REPORTING_ON: 'USERS_WITH_LOCATION_REPORTING_ON',
  } as const),
  TEST_USER: 'user1',
  BOOKMARKS_KEY: 'bookmarks',
  CONTACT_CARD_LOCATION: 'CONTACT_CARD_LOCATION',
} as const);

type TextsOf<Table> = Table extends string ? Table : TextsOf<Table[keyof Table]>;

/** Two keys are made for a person or an item: a part of their text changes. */
type MadeKey =
  | `${string}${typeof StorageKeys.SETTINGS.ALLOW_COMMUNITY_BASED_EVENTS}`
  | `${typeof StorageKeys.CHECK_IN_REQUEST}${string}`;

declare module '../../platform/storage/keyValueStorage.types' {
  interface KnownKeys {
    ofTheApplication: TextsOf<typeof StorageKeys> | MadeKey;
  }
}
