/** Longitude first, as on maps; a ring is a list of them. */
export type LngLat = [longitude: number, latitude: number];
