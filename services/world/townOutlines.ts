import type { MultiPolygon } from 'geojson';

import { kilometresAround, townShape } from '../map/townShape';
import { round } from './outlines';
import type { WorldPlace } from './worldPlace';

const kilometresPerDegree = 111.2;

/** The same shape that the base map gives the town. */
export const sketchTown = ({ name, people, at }: WorldPlace): MultiPolygon => {
  const north = kilometresAround(Math.max(people, 1000)) / kilometresPerDegree;
  const { coordinates } = townShape(name, at, [north / Math.cos((at[1] * Math.PI) / 180), -north]);
  return round({ type: 'MultiPolygon', coordinates: [coordinates] });
};
