export const PlaceTypes = Object.freeze({
  Country: 'country',
  City: 'place',
  Poi: 'poi',
  Region: 'region',
} as const);
export type PlaceTypes = (typeof PlaceTypes)[keyof typeof PlaceTypes];
