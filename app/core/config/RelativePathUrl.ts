import { deploymentSettings } from './deploymentSettings';

/** Paths under a service's base address: `joinPath` adds segments, queries go to the client as records. */
export const RelativePathUrl = Object.freeze({
  VerificationCode: '/api/verificationcode/request',
  LoginCode: '/auth/token',
  LoginWeb: '/auth/token/identity',
  ValidateInvitationCode: '/api/invitationcode/verify',
  LogOut: '/api/logout',
  GetPermissions: '/api/permissions/sidebar',
  GetAllAlerts: '/api/notifications/visible',
  PostRemoveAlerts: '/api/notifications/inbox/clear',
  GetAlertDetail: '/api/notifications/richdetails',
  Response: '/api/notifications/response',
  ReadNotification: '/api/notifications/{notificationId}/read',
  HideNotification: '/api/notifications/hide',
  UnhideNotification: '/api/notifications/unhide',
  UpdateNotificationStatus: '/api/notifications/status',
  UpdateNotificationStatusV2: '/api/ardenix/status/delivered',
  ArdenixReadNotification: '/api/Ardenix/status/read',
  RegisterDeviceToken: '/api/push/registerToken',
  CheckIn: '/api/checkin/enable/place',
  CheckOut: '/api/checkin/disable',
  GetUserProfile: '/api/profile',
  Place: '/api/place',
  PlaceReverse: '/api/place/reverse',
  PlaceAutoComplete: '/api/place/autocomplete',
  getIncidentAlertId: '/api/profile/sosOption',
  DivisionMetadata: 'api/Organisation/division/metadata',

  // The incident service
  sendSOSLocation: '/api/sos',
  emergencyNumbersList: '/api/sos/emergencyNumbers',
  customEmergencyNumber: '/api/sos/emergencyNumber',
  latestEmergencyNumberVersion: '/api/sos/emergencyNumbers/version',
  getActiveTimers: '/api/user/eventTimers',
  startTimer: '/api/eventTimer/start',
  stopTimer: '/api/eventTimer/stop',
  updateTimer: '/api/eventTimer',
  Sentrel: '/api/sentrels',
  UploadSentrelPhoto: '/api/sentrels/photos',
  GetIncidentHistories: '/api/sentrels/getMySentrels',
  GetIncidentHistoryDetail: '/api/sentrels',

  // The namespace and identity services
  GetNamespace: '/api/v2/Authority',
  GetBranding: '/api/v2/Authority/platform',
  GETClientContext: '/api/v1/ClientContext',
  Authenticate: '/api/v1/Authenticate',
  IdentityToken: '/connect/token',
  Signup: '/api/v1/Signup',
  ValidateUsername: '/api/v1/Signup/ValidateUsername',
  SendVerificationCode: '/api/v1/Signup/SendVerificationCode',

  // The self-service portal
  PortalApiPrefix: '/api/portal/{portalId}',
  GetLanguages: '/languages',
  GetTimeZones: '/timezones',
  GetProfilePageFields: '/contact/form',
  GetProfilePageInfo: '/contact',
  GetPagerCarriers: '/pagercarriers',
  UpdateProfilePageData: '/contact',
  APTravelV1: 'api/travel/organizations',
  DIVISIONS: '/divisions',
  APTravelPeople: '/people',
  APTravelItineraries: '/itineraries',

  // The analytics store
  ArdenixGetAllAlerts: '/api/v1/receivedAlerts',
  ArdenixGetAlertDetails: '/api/v1/receivedAlerts',

  // The secure file service, and the console's pages that show its files
  vaultelGetFile: '/api/Files',
  vaultelViewFile: '/vaultel/file',

  // The risk-intelligence service
  RIAuthenticated: '/authenticated',
  RIUsers: '/users',
  RIMyself: '/_myself',
  RIContacts: '/contacts',
  RIEntities: '/entities/v1/users',
  RIRegistrations: '/registrations',
  RIEmergencies: '/emergencies',
  RILocations: '/locations',
  RIFeed: '/feed',
  RILayers: '/layers',
  RIGetEventDetails: '/events',
  RIGetAllFacilities: '/facilities/all',
  RIGetFacilityDetails: '/facilities',
  GetReportDetail: '/reports',
  RIGetRecentEvents: '/reports/recent_alerts',
  RIGetAccountConfiguration: '/configuration',
  RIGetTravelItineraries: '/itineraries',
  RICountryReport: '/countries',
  RICityReport: '/cities',
  RIQuerySearch: 'objects',

  // Places
  MapboxGetPlaces: '/geocoding/v5/mapbox.places',
  LocationIqSearch: '/v1/search',
} as const);

export const GooglePlaceAPIBaseUrl = deploymentSettings.places.googlePlaces;

export const LocationIQBaseUrl = deploymentSettings.places.locationIq;

export const MapboxBaseUrl = deploymentSettings.places.mapbox;
