/** The fields of a city report that are shown as risk rows, in this order. */
export const cityRiskCategories = Object.freeze([
  'health',
  'safety',
  'arrival',
  'calendar',
  'getting_around',
] as const);
