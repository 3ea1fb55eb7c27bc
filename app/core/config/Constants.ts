import { deploymentSettings } from './deploymentSettings';

export const brandWords = Object.freeze({
  HALVERN: 'halvern',
  ARDENIX: 'ardenix',
  FAROVIA: 'farovia',
} as const);
export type BrandWord = (typeof brandWords)[keyof typeof brandWords];

export const OS = Object.freeze({
  ANDROID: 'android',
  IOS: 'ios',
} as const);

/** Segment tabs of the itinerary editor. */
export const TRAVEL_ITINERARY_OPTIONS = Object.freeze({
  TRANSPORTATION: '1',
  ACCOMMODATION: '2',
  TRAIN: '3',
  CAR: '4',
} as const);
export type TRAVEL_ITINERARY_OPTIONS =
  (typeof TRAVEL_ITINERARY_OPTIONS)[keyof typeof TRAVEL_ITINERARY_OPTIONS];

/** Tabs of the itinerary list. */
export const TRAVEL_ITINERARY_TABS = Object.freeze({
  UPCOMING: '1',
  COMPLETED: '2',
} as const);
export type TRAVEL_ITINERARY_TABS = (typeof TRAVEL_ITINERARY_TABS)[keyof typeof TRAVEL_ITINERARY_TABS];

/** The application's fixed values. What lies on the device has its keys in `StorageKeys`. */
export const Constants = Object.freeze({
  ...brandWords,

  // Application identifiers
  APP_GROUP_IDENTIFIER_HALVERN: 'group.halvern.alerts.notification',
  APP_GROUP_IDENTIFIER_ARDENIX: 'group.halvern.ardenix.notification',
  APP_GROUP_IDENTIFIER_FAROVIA: 'group.halvern.farovia.notification',
  ANDROID_APP_ID: '1201',
  IOS_APP_ID: '1200',
  ANDROID_APP_ID_STACK: '1',
  IOS_APP_ID_STACK: '8',

  // Sign-in
  IDENTITY: Object.freeze({
    CLIENT_ID: 'ax-mobile-user',
    GRANT_TYPE: 'authorization_code',
    SCOPE: 'halvern-api halvern-selfregistration-api',
    WORKSPACE: 'ardenix',
  } as const),
  IDENTITY_VYN: Object.freeze({
    CLIENT_ID: 'self-registration-user',
    SCOPE: 'openid profile halvern-selfregistration-api',
    CALLBACK_PATH: '/identity/signin/callback',
  } as const),
  LOGIN_GRANT_TYPECODE_CODE: 'verification_code',
  X_VERSION: '3.0.0',

  // Service keys
  MAPBOX_KEY: deploymentSettings.keys.mapbox,
  RISKLINE_AUTH_KEY: deploymentSettings.keys.riskLine,
  GooglePlaceApiKey: deploymentSettings.keys.googlePlaces,

  // Features of this build; the profile must grant them, too
  IS_MOBILE_SENTREL_ENABLED: true,
  IS_MOBILE_SOS_ENABLED: true,
  IS_MOBILE_CHECKIN_ENABLED: true,
  IS_MOBILE_NOTIFICATION_RANGE_ENABLED: true,
  IS_MOBILE_EVENT_FEED_ENABLED: true,
  IS_MOBILE_SOS_TIMER_ENABLED: true,
  IS_MOBILE_RI_GHOSTING_ENABLED: true,
  RIEvent: true,
  RI_Proximity_Feed: true,
  IS_PRECISE_LOCATION_ENABLED: true,
  IS_LOCATION_REPORTING_ENABLED: true,
  IS_TRAVEL_ITINERARY_ENABLED: true,
  IS_TRAVEL_COUNTRY_INTEL_ENABLED: true,
  IS_TRAVEL_CITY_INTEL_ENABLED: true,
  IS_TRAVEL_COVID_INTEL_ENABLED: true,
  IS_UPDATE_APP: true,

  // Lengths and amounts
  MAX_CODE_INPUT_LENGTH: 6,
  MAX_LENGTH_FREE_FORM: 100,
  MAXIMUM_SENTREL_PHOTOS: 10,
  SENTREL_TITLE_LENGTH: 200,
  SENTREL_DETAILS_LENGTH: 1500,
  SENTREL_ADDITIONAL_INFO_LENGTH: 200,
  PAGE_SIZE: 50,
  MAX_API_CALLS: 2,
  HOURS_IN_HALF_DAY: 12,

  // Milliseconds
  SEARCHBAR_DELAY_TIMEOUT_MILISECOND: 500,
  FIVE_MINUTE_MILLISECONDS: 300000,
  ANIMATION_VALUE: 1500,
  RI_REPORTS_API_TIMEOUT: 20000,
  TRAVEL_ITINERARY_API_TIMEOUT: 20000,
  VISIBILITY_TIME: 5000,
  // Seconds
  SHOW_VIZE_ZIDUV_MODAL_TIMEOUT: 11,
  // Minutes after the start of a sender's session
  SESSION_EXPIRING_TIMEOUT: 49,
  SESSION_EXPIRED_TIMEOUT: 60,
  FORCE_UPDATE_DAYS: 30,

  // Map and movement
  INITIAL_REGION: Object.freeze({ latitudeDelta: 0.01, longitudeDelta: 0.01 } as const),
  ZOOM_LEVEL_CITY: 10,
  ZOOM_LEVEL_POI: 15,
  ZOOM_LEVEL_RECENT_EVENT: 10,
  ZOOM_LEVEL_INCIDENT: 12,
  ZOOM_LEVEL_FLIGHT_LINE: 2,
  COUNTRY_POLYGON: 'countryPolygon',
  COUNTRY_MARKER: 'countryMarker',
  POLYGON: 'Polygon',
  MULTIPOLYGON: 'MultiPolygon',
  GEOJSON_TYPE_ADMINISTRATIVE: 'administrative',
  GEOJSON_TYPE_CITY: 'city',

  // Location permission
  ALLOW: 'ALLOW',
  DENY: 'DENY',
  DISABLE: 'DISABLE',
  ACCURACY_FULL: 'full',
  ACCURACY_REDUCED: 'reduced',
  LOCATION_IS_OFF: 'LOCATION_IS_OFF',

  // People and the application's state
  INITIATOR: 'INITIATOR',
  RECIPIENT: 'RECIPIENT',
  ACTIVE: 'active',

  // Units, languages and countries
  KM: 'km',
  MILES: 'miles',
  DEFAULT_DISTANCE_FAROVIA: '5',
  DEFAULT_DISTANCE_HALVERN: '25',
  DEFAULT_LOCALE_CODE: 'en_US',
  DEFAULT_COUNTRY_CODE: 'US',
  DEFAULT_LANGUAGE: 'English (US)',
  DEFAULT_COUNTRY_DIAL_CODE: '+1',

  // Route parameters
  TITLE_KEY: 'TITLE',
  URL_KEY: 'URL',
  WEBVIEW_NAVIGATION: 'NAVIGATIONTYPE',
  REGISTRATION_SCREEN: 'REGISTRATION_SCREEN',

  // Looks
  VIEW_AS_CATEGORY_TITLE: 'VIEW AS',
  ONE_CALL_KEY: 'onecall',
  VYN_TRAINING_LINK_KEY: 'vyntraining',

  // Travel
  FAILED_GET_ITINERARIES: 'Failed to get itineraries',
  INBOUND_LOCAL_KEY: 'inbound',
  OUTBOUND_LOCAL_KEY: 'outbound',
} as const);
