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
