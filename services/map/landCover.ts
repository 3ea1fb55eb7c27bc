import type { Feature, MultiPolygon, Polygon, Position } from 'geojson';
import { feature } from 'topojson-client';
import type { MultiLineString as Lines, MultiPolygon as Areas, Topology } from 'topojson-specification';

import { boxOf, isInside } from '../world/outlines';
import cover from './landCover.json';
import { soften } from './soften';

type Cover = Topology<{ built: Areas; lakes: Areas; rivers: Lines }>;

/** The source comes in steps of a kilometre. */
const round = (isRing: boolean) => (line: Position[]) => soften(soften(line, isRing), isRing);

/** Built-up land, lakes and rivers, each area a feature of its own. */
export const readLandCover = () => {
  const topology = cover as unknown as Cover;
  const { built, lakes, rivers } = topology.objects;
  const areas = (object: Areas) =>
    feature(topology, object).geometry.coordinates.map((rings): Feature<Polygon> => ({
      type: 'Feature',
      properties: {},
      geometry: { type: 'Polygon', coordinates: rings.map(round(true)) },
    }));
  const { coordinates, ...lines } = feature(topology, rivers).geometry;
  return {
    built: areas(built),
    lakes: areas(lakes),
    rivers: {
      type: 'Feature',
      properties: {},
      geometry: { ...lines, coordinates: coordinates.map(round(false)) },
    } as const,
  };
};

const range = (from: number, to: number): number[] =>
  Array.from({ length: Math.floor(to) - Math.floor(from) + 1 }, (_, step) => Math.floor(from) + step);

/** Tells whether a place lies in one of the areas. Only those that reach its square degree are looked at. */
export const findIn = (areas: Feature<Polygon>[]): ((place: Position) => boolean) => {
  const near = new Map<string, MultiPolygon>();
  for (const { geometry } of areas) {
    const [west, south, east, north] = boxOf({ type: 'MultiPolygon', coordinates: [geometry.coordinates] });
    for (const x of range(west, east))
      for (const y of range(south, north)) {
        const others = near.get(`${x},${y}`)?.coordinates ?? [];
        near.set(`${x},${y}`, { type: 'MultiPolygon', coordinates: [...others, geometry.coordinates] });
      }
  }
  return (place) => {
    const shapes = near.get(place.map(Math.floor).join());
    return shapes !== undefined && isInside(place, shapes);
  };
};
