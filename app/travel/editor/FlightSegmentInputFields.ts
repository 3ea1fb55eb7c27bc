export const FlightSegmentInputFields = Object.freeze({
  travelPurpose: 'travelPurpose',
  flightNumber: 'flightNumber',
  airLine: 'airLine',
  arrivalAirport: 'arrivalAirport',
  departureAirport: 'departureAirport',
  departureDate: 'departureDate',
  arrivalDate: 'arrivalDate',
  departureTime: 'departureTime',
  arrivalTime: 'arrivalTime',
} as const);
export type FlightSegmentInputFields =
  (typeof FlightSegmentInputFields)[keyof typeof FlightSegmentInputFields];

export const HotelSegmentsInputFields = Object.freeze({
  accommodationName: 'accommodationName',
  confirmationNumber: 'confirmationNumber',
  checkInDate: 'checkInDate',
  checkOutDate: 'checkOutDate',
  checkInTime: 'checkInTime',
  checkOutTime: 'checkOutTime',
  phoneNumber: 'phoneNumber',
  address: 'address',
} as const);
export type HotelSegmentsInputFields =
  (typeof HotelSegmentsInputFields)[keyof typeof HotelSegmentsInputFields];

export const TrainSegmentsInputFields = Object.freeze({
  railway: 'railway',
  trainNumber: 'trainNumber',
  departureDate: 'departureDate',
  departureTime: 'departureTime',
  arrivalDate: 'arrivalDate',
  arrivalTime: 'arrivalTime',
  departureRailwayStation: 'departureRailwayStation',
  arrivalRailwayStation: 'arrivalRailwayStation',
} as const);
export type TrainSegmentsInputFields =
  (typeof TrainSegmentsInputFields)[keyof typeof TrainSegmentsInputFields];

export const ItineraryScreenType = Object.freeze({
  EDIT: 'EDIT',
} as const);

export const MenuOptionIds = Object.freeze({
  expandAll: 1,
  collapseAll: 2,
  deleteItinerary: 3,
} as const);

/** The itinerary menus; the menu of one segment counts for itself. */
export const MenuOptions = Object.freeze({
  EXPAND_ALL: 1,
  COLLAPSE_ALL: 2,
  EDIT_ITINERARY: 3,
  DELETE_ITINERARY: 4,
  DELETE_SEGMENT: 1,
} as const);
