/** Tabs of the itinerary list. */
export const TRAVEL_ITINERARY_TABS = Object.freeze({
  UPCOMING: '1',
  COMPLETED: '2',
} as const);
export type TRAVEL_ITINERARY_TABS = (typeof TRAVEL_ITINERARY_TABS)[keyof typeof TRAVEL_ITINERARY_TABS];
