import type { LngLat } from '../core/utils/geodesy';
import type { Picture } from '../platform/device/pictures.types';

/** One address of the person's profile. */
export interface CheckInAddress {
  address1?: string;
  city?: string;
  state?: string;
  zipcode?: string;
  country?: string;
  /** The check-out moment. */
  expiration?: string;
  isCheckInAddress?: boolean;
}

/** Where and how long the person wants to be checked in. */
export interface Stay {
  placeId: string;
  /** The check-out moment, as ISO text. */
  expiration: string;
  /** In one line, as the person has picked it. */
  address: string;
}

/** An incident report as the person has written it. */
export interface WrittenReport {
  detail: SentrelDraft;
  photos: readonly Picture[];
  /** The service has it under this id. */
  incidentId?: string;
}

/** A photo of a report that the service has taken. */
export interface IncidentPhoto {
  incidentId: string;
  /** Its place among the photos of the report, from 0. */
  index: number;
  path: string;
}

declare module '../core/sent/types' {
  interface SentContent {
    checkIn: Stay;
    checkOut: null;
    report: WrittenReport;
    photo: IncidentPhoto;
  }
}

/** A place of the place service; a lookup by position brings the parts of its address, too. */
export interface PlaceDetails {
  place_id?: string;
  formattedAddress?: string;
  location?: { lat: number; lng: number };
  streetNumber?: string;
  street?: string;
  city?: string;
  state?: string;
  zipCode?: string;
  country?: string;
  countryCode?: string;
}

/** One row of a place search. */
export interface PlaceSuggestion {
  id: string;
  description: string;
}

export interface MapRegion {
  latitude: number;
  longitude: number;
  latitudeDelta: number;
  longitudeDelta: number;
}

/** A report that the person is writing. The place comes first. */
export interface SentrelDraft {
  /** Each report has its own, however often it is changed and tried. */
  id: string;
  sentrelAddress: LngLat;
  /** The address of the place in one line. */
  sentrelAddressInfo: string;
  title?: string;
  details?: string;
  sentrelAddressDetail?: string;
  /** Where the phone was when the person began to write. */
  senderAddress?: { latitude: number; longitude: number };
}

/** An incident report as the service takes it. */
export interface SentrelReport {
  title: string;
  details: string;
  senderAddress: Partial<NonNullable<SentrelDraft['senderAddress']>>;
  sentrelAddress: MapRegion;
  sentrelAddressInfo: string;
  sentrelAddressDetail: string;
  numberOfPhotos: number;
}

/** An incident report as the service returns it. */
export interface SentrelIncident {
  id: string;
  title?: string;
  details?: string;
  createdTime?: string;
  sentrelAddress?: { latitude: number; longitude: number; fullFormattedAddress?: string };
  sentrelAddressDetail?: string;
  /** Ids in a list, addresses of the small pictures in a loaded detail. */
  photos?: string[] | null;
}
