import type { EventIconEntry } from './EventIconEntry';

const paths = {
  unrated: 'Unrated',
  low: 'Low',
  moderate: 'Moderate',
  medium: 'Medium',
  high: 'High',
  extreme: 'Extreme',
  emergency: 'Emergency',
  warning: 'Warning',
  whiteMarker: 'whiteMarker',
  blueMarker: 'blueMarker',
  travel: 'travel',
  placeMarker: 'placeMarker',
};

/** The markers of the map by marker key: the severities in lower case, and those that the map itself needs. */
export const EventMarkers: Readonly<Record<string, EventIconEntry>> = Object.freeze(
  Object.fromEntries(Object.entries(paths).map(([name, path]) => [name, { name, path }])),
);
