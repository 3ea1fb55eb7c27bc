export interface BaseMap {
  /** Where a place is looked at from: with streets from close by, else so that the towns around have their names. */
  placeZoom(wanted: number): number;
}
