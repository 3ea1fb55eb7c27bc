import type { LngLat } from '../core/utils/geodesy';
import type { EventSource, FeedEvent, LocationSearchResult, MapFeature } from '../map/types';
import type { ReportGeometry } from './shared/riskReports.types';

/** The service's answer for the signed-in person. Whom no organisation has linked has no `account_id` and no `token`. */
export interface RIAccount {
  account_id?: string;
  account_name?: string;
  default_filter?: RIRealtimeFilter | null;
  email?: string;
  id: string;
  linked_to_halvern: boolean;
  name?: string;
  token?: string;
}

export interface RIRealtimeFilter {
  id: string;
}

/** Somebody of the organisation, with whatever else the service tells of them. */
export interface RIContact {
  id: string;
  location?: unknown;
}

/** A building of the organisation, likewise. */
export interface RIFacility {
  id: string;
}

export interface RIAccountConfiguration {
  panic_phone_call?: string;
  country_intel?: boolean;
  /** Seconds between two location reports. */
  reporting_rate?: number | string;
  sample_rate?: number | string;
}

/** One report of where the person is. */
export interface RILocationReport {
  /** In metres. */
  accuracy?: number | null;
  /** In percent; a text where the phone doesn't tell. */
  battery_level: number | string;
  /** Seconds since 1970. */
  created_on: number;
  emergency: 0;
  ghosted: 1 | -1;
  location_enc: string;
  stale_on: 0;
}

export interface RIUserSettings {
  panicked: boolean;
  ghosting?: boolean;
  checkin_requested?: boolean;
}

export interface RIEmergencyContact {
  name?: string;
  phone: string;
}

declare module '../core/sent/types' {
  interface SentContent {
    /** Whether the organisation no longer sees where the person is. */
    ghosting: boolean;
  }
}

/** An event of the real-time service. */
export interface RIRealtimeEvent {
  id: string;
  severity?: string;
  labels?: { id: string }[];
  location?: { lat: number; lon: number; name?: string };
  event_ts_details?: { ts?: number };
  title?: string;
  description?: string;
  start_ts?: number;
  until_ts?: number;
  sources?: EventSource[];
  metadata?: unknown;
}

/** A real-time event as the map knows it. */
export type RIMapEvent = Pick<
  FeedEvent,
  'isRIEvent' | 'severity' | 'phenomena' | 'longitude' | 'latitude' | 'detailKey' | 'collectionType'
> & { id: string };

/** A report of the feed in the form of a feed event. */
export type RIFeedEvent = Omit<FeedEvent, 'detailKey' | 'id'> & {
  id: string;
  startTimeLocal?: number;
  coordinates: LngLat;
};

/** A feed event that is at once the feature that the map draws for it. */
export type RIFeedMapEvent = RIFeedEvent & MapFeature & { detailKey: true };

export interface RINotification {
  id: string;
  title: string;
  description?: string;
  /** The sender. */
  created_by_name?: string;
  /** Unix seconds. */
  created_on?: number;
  /** 1 asks the person to check in. */
  request_checkin?: 0 | 1;
}

/** Longitude and latitude as texts. */
export interface RIPlace {
  n: string;
  t: string;
  name?: string;
}

export interface RIReport {
  id: string;
  /** The event's id at the real-time service. */
  id3?: string;
  title: string;
  description?: string;
  severity?: string;
  /** The categories. */
  labels_obj?: { label?: string; machine_name?: string }[];
  location?: RIPlace;
  location_name?: string;
  /** Unix seconds. */
  start_ts?: number;
  until_ts?: number;
  created_on?: number;
  centerPoint?: LngLat;
  zoomLevel?: number;
  areaName?: string;
  adminDistrictCode?: string;
  distance?: string;
  countryCode?: string;
  alertType?: string;
  isMock?: boolean;
}

/** A report that the map can show. */
export interface PlacedReport {
  type: 'report';
  object: RIReport & { location: RIPlace };
}

export type RIFeedItem =
  { type: 'notification'; object: RINotification } | { type: 'report'; object: RIReport };

/** An alert of the last days as the service sends it. */
export interface RIRecentAlert {
  alert_subject?: string;
  alert_summary?: string;
  alert_severity?: string;
  /** Unix seconds. */
  event_time: number | string;
  location_explanation?: string;
  lat?: number | string;
  lon?: number | string;
}

export interface RIRecentEvent {
  /** The position in the service's list, from 0. */
  id: number;
  title: string;
  summary?: string;
  sentOn: number | string;
  riskCategory: string;
  riskLevel?: string;
  location_explanation?: string;
  latitude?: number | string;
  longitude?: number | string;
}

/** One row of the risks card. */
export interface RiskRow {
  category: string;
  risk_level?: string;
  chapter_id: number;
  subcategory_id?: number;
  /** HTML, on rows of a city. */
  text?: string;
}

/** The outline of a searched place, on its way to the map. */
export interface PlaceGeometry {
  code: string;
  riskLevel: string;
  /** Only the first one is drawn; without any the country's own outline is. */
  geometries: ReportGeometry[];
  searchData?: {
    type: string;
    centerPoint: LngLat;
    zoomLevel: number;
  };
}

/** The searched place; the developer's mock reports stand in for it with fields of their own. */
export type SelectedPlace = Partial<LocationSearchResult> & {
  country_name?: string;
};
