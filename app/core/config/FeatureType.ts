/** The bits of a profile's `features`. */
export const FeatureType = Object.freeze({
  None: 0,
  NotificationRange: 1,
  Checkin: 2,
  Reports: 4,
  Notifications: 8,
  Sentrel: 16,
  SOS: 32,
  EventFeed: 64,
  SOSTimer: 128,
  RIGhosting: 256,
  RIProximityFeed: 512,
  RIEvent: 1024,
  PreciseLocation: 2048,
  TravelItinerary: 4096,
  TravelCountryIntel: 8192,
  TravelCityIntel: 16384,
  TravelCovidIntel: 32768,
  LocationReporting: 65536,
} as const);
export type FeatureType = (typeof FeatureType)[keyof typeof FeatureType];

/** The push data type that opens the SOS timer. */
export const pushNotificationType = Object.freeze({ vizeZiduv: FeatureType.SOSTimer } as const);
