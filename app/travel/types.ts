/** One itinerary of the account portal. Times are ISO texts; without an offset they are written by the clock of their place. */
export interface PortalItinerary {
  id: string;
  organizationId?: string;
  divisionId?: string;
  /** The booking reference. */
  recordLocator: string;
  /** The travel purpose. */
  tripName: string;
  passengers?: readonly ItineraryPassenger[];
  airSegments?: AirSegment[];
  hotelSegments?: HotelSegment[];
  railSegments?: RailSegment[];
  carSegments?: CarSegment[];
}

export interface ItineraryPassenger {
  id: string;
  firstName: string;
  middleName?: string;
  lastName: string;
  email: string;
  mobilePhone?: string;
  countryCode?: string;
}

interface PortalPoint {
  lat: number;
  lon: number;
}

interface RouteSegment {
  startLocationCode?: string;
  stopLocationCode?: string;
  startLocationName?: string;
  stopLocationName?: string;
  startLocation?: PortalPoint;
  stopLocation?: PortalPoint;
  startCountry?: string;
  stopCountry?: string;
  startLocationTimeZone?: string;
  stopLocationTimeZone?: string;
  startDateTimeUTC?: string;
  stopDateTimeUTC?: string;
}

export interface AirSegment extends RouteSegment {
  carrierCode?: string;
  carrier?: string;
  flightNumber?: string;
  segmentStatusCode?: string;
  startLocationCodeType?: string;
  stopLocationCodeType?: string;
  /** An inbound leg. */
  returnSegment?: boolean;
}

export interface RailSegment extends RouteSegment {
  operator?: string;
  trainNumber?: string;
  startLocationCodeType?: string;
  stopLocationCodeType?: string;
  returnSegment?: boolean;
}

export interface CarSegment extends RouteSegment {
  carCompany?: string;
}

export interface HotelSegment {
  id?: string;
  hotelName?: string;
  address?: string;
  phone?: string;
  startDateTimeUTC?: string;
  stopDateTimeUTC?: string;
  location?: PortalPoint;
}

/** One airport, airline, station or rail company of the lookups. */
export interface TravelLookupItem {
  id: number | string;
  name: string;
  code?: string;
  country?: string;
  code_type?: string;
  /** Of a place that the portal has named. One that was picked has none. */
  timeZone?: string;
}

/** A suggestion for an address. */
export interface PlacePrediction {
  description: string;
}

/** Epoch milliseconds; the empty text while unset. */
export type UITimeValue = number | '';

export interface RouteDirection {
  localeKey: string;
  /** True: inbound. */
  value: boolean;
  id: number;
  name?: string;
}

/** What every card of the editor has; `errors` holds a text for each field that is checked, empty when it is right. */
interface UISegment<ErrorKey extends string> {
  id: number;
  expanderLabel: string;
  shouldCollapse: boolean;
  errors: Record<ErrorKey, string>;
}

export interface JourneyTimes {
  departureDate: UITimeValue;
  departureTime: UITimeValue;
  arrivalDate: UITimeValue;
  arrivalTime: UITimeValue;
}

/** What the person picked, or the smaller record of a loaded itinerary. */
export type PickedItem = Partial<TravelLookupItem>;

/** What the lists of the editor offer. */
export type ListEntry = Partial<TravelLookupItem & PlacePrediction>;

/** What a field of the editor holds. */
export type FieldValue = string | number | ListEntry;

export interface FlightUISegment
  extends
    JourneyTimes,
    UISegment<
      | 'confirmationNumber'
      | 'airLine'
      | 'flightNumber'
      | 'departureAirport'
      | 'arrivalAirport'
      | keyof JourneyTimes
    > {
  confirmationNumber: string;
  routeDirection: RouteDirection;
  airLine: PickedItem;
  flightNumber: string;
  departureAirport: PickedItem | '';
  arrivalAirport: PickedItem | '';
}

export interface TrainUISegment
  extends
    JourneyTimes,
    UISegment<
      'railway' | 'trainNumber' | 'departureRailwayStation' | 'arrivalRailwayStation' | keyof JourneyTimes
    > {
  routeDirection: RouteDirection;
  railway: PickedItem | '';
  trainNumber: string;
  departureRailwayStation: PickedItem | '';
  arrivalRailwayStation: PickedItem | '';
}

interface Stay {
  accommodationName: string;
  confirmationNumber: string;
  checkInDate: UITimeValue;
  checkInTime: UITimeValue;
  checkOutDate: UITimeValue;
  checkOutTime: UITimeValue;
  phoneNumber: string;
  address: string | PlacePrediction;
}

export interface AccommodationUISegment extends Stay, UISegment<keyof Stay> {}

/** Car rentals are shown, never edited. */
export interface CarUISegment extends CarSegment {
  id: number;
  shouldCollapse: boolean;
}

export interface UISegments {
  flightSegments: FlightUISegment[];
  hotelSegments: AccommodationUISegment[];
  trainSegments: TrainUISegment[];
  carSegments: CarUISegment[];
}

/** Times in UTC as "YYYY-MM-DDTHH:mm:ss"; the empty text is an open end. */
export interface ItineraryTimeWindow {
  StartDateTimeUTC: string;
  StopDateTimeUTC: string;
}

interface RequestTimes {
  startDateTimeUTC: string;
  stopDateTimeUTC: string;
}

interface AirSegmentRequest extends RequestTimes {
  carrierCode: string;
  flightNumber: string;
  segmentStatusCode: string;
  startLocationCode: string;
  stopLocationCode: string;
  returnSegment: boolean;
}

interface HotelSegmentRequest extends RequestTimes {
  hotelName: string;
  phone: string;
  address: string;
}

interface RailSegmentRequest extends RequestTimes {
  operator: string;
  trainNumber: string;
  startLocationCode: string;
  stopLocationCode: string;
  startLocationCodeType: string;
  stopLocationCodeType: string;
  returnSegment: boolean;
}

/** What the portal takes, for a new itinerary and for a changed one. */
export interface CreateItineraryRequest {
  recordLocator: string;
  tripName: string;
  passengers: readonly ItineraryPassenger[];
  airSegments: AirSegmentRequest[];
  hotelSegments: HotelSegmentRequest[];
  railSegments: RailSegmentRequest[];
}

interface RIPoint {
  /** longitude */
  n: string;
  /** latitude */
  t: string;
}

export interface RIFlight {
  id?: string;
  itinerary_id?: string;
  /** Times are Unix seconds. */
  departure_ts: number;
  arrival_ts: number;
  departure_airport?: string;
  departure_name?: string;
  arrival_airport?: string;
  arrival_name?: string;
  arrival_city?: string;
  arrival_country?: string;
  airline_name?: string;
  flight_number?: string;
  locator?: string;
  return_flight?: 0 | 1;
  departure_location?: RIPoint;
  arrival_location?: RIPoint;
}

export interface RIHotelStay {
  id: string;
  hotel_id: string;
  name?: string;
  address?: string;
  phone_raw?: string;
  start_ts: number;
  end_ts: number;
  location?: RIPoint;
}

/** One itinerary as the risk-intelligence service tells of it. */
export interface RIItinerary {
  id: string;
  name?: string;
  /** East, north, south and west edge in degrees. */
  bounds?: { e: number; n: number; s: number; w: number };
  flights: RIFlight[];
  hotel_stays: RIHotelStay[];
}

/** One part of a trip; times in milliseconds. */
export type RIItineraryItem =
  | { type: 'airport'; start: number; end: number; flight: RIFlight }
  | { type: 'hotel'; start: number; end: number; stay: RIHotelStay; zone?: string };
