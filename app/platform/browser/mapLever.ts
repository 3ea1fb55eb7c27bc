/** The map on screen, for tests and for people who look for a marker. */
export interface MapLever {
  readonly center: [number, number];
  readonly zoom: number;
  /** Taps the feature with this id or `id` property, wherever it is. */
  tap(featureId: string | number): void;
}

const maps: MapLever[] = [];

/** Of several mounted maps the last one is on top. Returns the remover. */
export const offerMap = (map: MapLever): (() => void) => {
  maps.push(map);
  return () => void maps.splice(maps.indexOf(map), 1);
};

export const currentMap = (): MapLever | undefined => maps.at(-1);
