export const ItineraryScreenType = Object.freeze({
  EDIT: 'EDIT',
} as const);
