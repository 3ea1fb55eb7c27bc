import type { LngLat } from '../core/utils/geodesy';

export type Geometry =
  | { type: 'Point'; coordinates: LngLat }
  | { type: 'LineString'; coordinates: LngLat[] }
  | { type: 'Polygon'; coordinates: LngLat[][] }
  | { type: 'MultiPolygon'; coordinates: LngLat[][][] };

/** The three collections of features that the map draws. */
export type CollectionType = 'marker' | 'radius' | 'polygon';

export interface MapFeatureProperties {
  id?: string;
  collectionType?: CollectionType | 'countryMarker' | 'countryPolygon';
  /** Picture keys of the icon and the marker layer. */
  icon?: string;
  severity?: string;
  severityColor?: string;
  isRIEvent?: boolean;
  /** Calendar dates; risk-intelligence events keep their own seconds. */
  issueDate?: string | number;
  expirationDate?: string | number;
  radius?: number;
  isSelected?: boolean;
  /** Where the camera goes for a country or a place. */
  centerPoint?: LngLat;
  zoomLevel?: number;
  title?: string;
  description?: string;
  point_count?: number;
}

/** Besides what the layers read, a feature carries its place and kind for the distance filter. */
export interface MapFeature {
  type: 'Feature';
  /** Absent where a feature only carries a camera target. */
  geometry?: Geometry;
  properties?: MapFeatureProperties;
  phenomena?: string;
  severity?: string;
  features?: Pick<MapFeature, 'type' | 'geometry' | 'properties'>[];
  latitude?: number;
  longitude?: number;
  isRIEvent?: boolean;
  distance?: string;
}

/** What the map draws for one event, before it is filed into the buckets. */
export interface EventFeatures extends Omit<MapFeature, 'type' | 'geometry'> {
  properties: MapFeatureProperties;
  /** The point, then the area; either can be missing. */
  features: MapFeature[];
  hasMarker: boolean;
}

export type FeatureBucket = Record<string, MapFeature>;

/** What lies on the map, by the id of its event; `useMapLists` reads it for the map. */
export interface PolygonData {
  /** Beside its features it can hold the entry `shouldShowMarker` = true of a searched place. */
  marker: Record<string, MapFeature | true>;
  radius: FeatureBucket;
  polygon: FeatureBucket;
}

/** One alert of the weather service; its texts are those of the issuing office. */
export interface WeatherAlert {
  alertType?: string;
  detailKey: string;
  messageTypeCode?: number;
  messageType?: string;
  productIdentifier?: string;
  phenomena?: string;
  significance?: string;
  eventTrackingNumber?: string;
  officeCode?: string;
  officeName?: string;
  officeAdminDistrict?: string;
  officeAdminDistrictCode?: string;
  officeCountryCode?: string;
  eventDescription?: string;
  severityCode?: number;
  severity?: string;
  categories?: { category: string; categoryCode: number }[];
  responseTypes?: { responseType: string; responseTypeCode: number }[];
  urgency?: string;
  urgencyCode?: number;
  certainty?: string;
  certaintyCode?: number;
  effectiveTimeLocal?: string | null;
  effectiveTimeLocalTimeZone?: string | null;
  onsetTimeLocal?: string | null;
  onsetTimeLocalTimeZone?: string | null;
  expireTimeLocal?: string;
  expireTimeLocalTimeZone?: string;
  expireTimeUTC?: string;
  issueTimeLocal?: string;
  issueTimeLocalTimeZone?: string;
  processTimeUTC?: number;
  flood?: WeatherFlood | null;
  areaTypeCode?: string;
  latitude?: number;
  longitude?: number;
  areaId?: string;
  areaName?: string;
  ianaTimeZone?: string;
  adminDistrictCode?: string;
  adminDistrict?: string;
  countryCode?: string;
  countryName?: string;
  headlineText?: string;
  source?: string;
  disclaimer?: string | null;
  synopsis?: string | null;
  identifier?: string;
  texts?: { languageCode: string; description: string; instruction?: string; overview?: string }[];
  polygon?: { lat: number; lon: number }[] | null;
}

export interface WeatherFlood {
  floodLocationId?: string;
  floodLocationName?: string;
  floodSeverityCode?: string;
  floodSeverity?: string;
  floodImmediateCauseCode?: string;
  floodImmediateCause?: string;
  floodRecordStatusCode?: string;
  floodRecordStatus?: string;
  floodStartTimeLocal?: string | null;
  floodStartTimeLocalTimeZone?: string | null;
  floodCrestTimeLocal?: string | null;
  floodCrestTimeLocalTimeZone?: string | null;
  floodEndTimeLocal?: string | null;
  floodEndTimeLocalTimeZone?: string | null;
}

/** The kinds of events in the feed, except those of risk intelligence. */
export const AlertTypes = Object.freeze({
  ArdenixGeneral: 'ArdenixGeneral',
  ArdenixEmergency: 'ArdenixEmergency',
  Weather: 'WeatherGeneral',
  /** An organisation's alert. */
  HalvernAlert: 'HalvernAlert',
} as const);

/** What the community itself tells. */
export const communityKinds: readonly (string | undefined)[] = [
  AlertTypes.ArdenixEmergency,
  AlertTypes.ArdenixGeneral,
];

type WeatherFields = Omit<WeatherAlert, 'issueTimeLocal' | 'expireTimeLocal'>;

/** One event of the feed and the map, whatever its source: community alert, weather, inbox, risk intelligence. */
export interface FeedEvent extends WeatherFields {
  /** The key in the feed, equal to `detailKey`. */
  id?: string;
  isRIEvent?: boolean;
  isMock?: boolean;
  title?: string;
  message?: string;
  /** A date-time text, or Unix seconds. */
  issueTimeLocal?: string | number;
  expireTimeLocal?: string | number;
  radius?: number;
  /** The bucket that holds the event's feature; absent when the event draws nothing. */
  collectionType?: CollectionType;
  centerPoint?: LngLat;
  zoomLevel?: number;
  coordinates?: LngLat;
  boundaries?: { shapes: { coordinates: { latitude: number; longitude: number }[] }[] }[];
  distance?: string;
  locationName?: string;
  description?: string;
  riskCategory?: string;
  sources?: EventSource[];
  metadata?: unknown;
}

export interface EventSource {
  id: string;
  name?: string;
  articles?: { title: string; url: string }[];
}

/** The lists that an event can be opened from: the feed, the reports of risk intelligence, the past of a country. */
export type EventList = 'feed' | 'reports' | 'recent';

/** What is selected on the map: an event of a list, or a searched place. The empty record selects nothing. */
export type EventSelection = Partial<FeedEvent> & { list?: EventList };

/** A selected event of the real-time service. */
export type RIEventDetails = EventSelection & Pick<FeedEvent, 'id' | 'detailKey'> & { isRIEvent: true };

/** One place of the location search. Without a type it is a country. */
export interface LocationSearchResult {
  name: string;
  /** ISO 3166-1 alpha-2, lower case: the country that the place is or lies in. */
  code: string;
  centerPoint: LngLat;
  zoomLevel: number;
  type?: string;
  geometry?: Geometry;
}

/** A bookmarked place. */
export interface PlaceOfInterest {
  code: string;
  name: string;
  severity: string;
  center?: LngLat;
  type?: string;
}
