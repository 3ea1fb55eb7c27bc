import { isolate } from './isolate';

/** "48.85660, 2.35220": exact to a metre, and short enough to be read out. */
export const formatCoordinates = (latitude: number, longitude: number): string =>
  isolate(`${latitude.toFixed(5)}, ${longitude.toFixed(5)}`);
