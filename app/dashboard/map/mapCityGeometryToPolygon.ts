import type { Geometry } from '../types';

/** The outline of a city. */
export const mapCityGeometryToPolygon = ({ type, coordinates }: Geometry) => ({
  marker: {},
  polygon: { geometry: { type, coordinates } as Geometry },
});
