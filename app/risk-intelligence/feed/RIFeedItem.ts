import type { LngLat } from '../../core/utils/circleToPolygon';

interface RINotification {
  id: string;
  title: string;
  description?: string;
  /** The sender. */
  created_by_name?: string;
  /** Unix seconds. */
  created_on: number;
  /** 1 asks the person to check in. */
  request_checkin?: 0 | 1;
}

export interface RIReport {
  id: string;
  /** The event's id at the real-time service. */
  id3: string;
  title: string;
  description?: string;
  severity?: string;
  /** The categories. */
  labels_obj?: { label?: string; machine_name?: string }[];
  /** Longitude and latitude as texts. */
  location: { n: string; t: string; name?: string };
  location_name?: string;
  /** Unix seconds. */
  start_ts?: number;
  until_ts?: number;
  created_on: number;
  centerPoint?: LngLat;
  zoomLevel?: number;
  areaName?: string;
  adminDistrictCode?: string;
  distance?: string;
  countryCode?: string;
  alertType?: string;
  isMock?: boolean;
}

export type RIFeedItem =
  { type: 'notification'; object: RINotification } | { type: 'report'; object: RIReport };
