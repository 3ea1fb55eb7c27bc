/** Segment tabs of the itinerary editor. */
export const TRAVEL_ITINERARY_OPTIONS = Object.freeze({
  TRANSPORTATION: '1',
  ACCOMMODATION: '2',
  TRAIN: '3',
  CAR: '4',
} as const);
export type TRAVEL_ITINERARY_OPTIONS =
  (typeof TRAVEL_ITINERARY_OPTIONS)[keyof typeof TRAVEL_ITINERARY_OPTIONS];
