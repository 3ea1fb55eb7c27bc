/** The kinds of places that a search knows, by the geocoder's words. A place without a kind is a country. */
export const PlaceTypes = Object.freeze({
  Country: 'country',
  City: 'place',
  Poi: 'poi',
  Region: 'region',
} as const);
export type PlaceTypes = (typeof PlaceTypes)[keyof typeof PlaceTypes];
