/** Where a place is looked at from: with streets from close by, else so that the towns around have their names. */
export type PlaceZoom = (wanted: number) => number;
