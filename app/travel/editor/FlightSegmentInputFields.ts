/**
 * Holds the field names of flights, hotels and trains as frozen objects, each with a union type of
 * the same name made from its values. One import therefore serves as value and as type. A name
 * added to an object joins its union without a second edit.
 */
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
/**
 * Looking the object up by all its keys gives 'travelPurpose' | 'flightNumber' and so on, so a
 * misspelt name fails to compile.
 */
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
