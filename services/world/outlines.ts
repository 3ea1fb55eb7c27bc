import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Feature, MultiPolygon, Polygon, Position } from 'geojson';
import { feature } from 'topojson-client';
import type { GeometryCollection, Topology } from 'topojson-specification';

import type { Country } from './countries';
import { flatten } from './flatten';

interface Shape {
  id: string;
  name: string;
  /** Drawn when somebody asks for it: few are ever needed. */
  outline(): MultiPolygon | undefined;
}

type Layers = Topology<Record<string, GeometryCollection<{ name?: string }>>>;

const precision = 1e4;

/** Ten metres are fine enough for a phone's map, and halve the reply. */
export const round = ({ coordinates }: MultiPolygon): MultiPolygon => ({
  type: 'MultiPolygon',
  coordinates: coordinates.map((rings) =>
    rings.map((ring) => ring.map((place) => place.map((at) => Math.round(at * precision) / precision))),
  ),
});

const readShapes = (path: string, layer: string): Shape[] => {
  const atlas = JSON.parse(readFileSync(path, 'utf8')) as Layers;
  return (atlas.objects[layer]?.geometries ?? []).map((object) => {
    let drawn: MultiPolygon | undefined;
    const draw = () => round(flatten((feature(atlas, object) as Feature).geometry as Polygon | MultiPolygon));
    return {
      id: String(object.id ?? ''),
      name: (object.properties as { name?: string } | undefined)?.name ?? '',
      outline: () => (drawn ??= 'arcs' in object ? draw() : undefined),
    };
  });
};

const isInRing = ([x = 0, y = 0]: Position, ring: Position[]): boolean =>
  ring.reduce((inside, [x1 = 0, y1 = 0], index) => {
    const [x2 = 0, y2 = 0] = ring[index - 1] ?? ring.at(-1) ?? [];
    const crosses = y1 > y !== y2 > y && x < ((x2 - x1) * (y - y1)) / (y2 - y1) + x1;
    return crosses ? !inside : inside;
  }, false);

/** By the rings that the place lies in: a hole is the second one. */
export const isInside = (place: Position, { coordinates }: MultiPolygon): boolean =>
  coordinates.some((rings) => rings.filter((ring) => isInRing(place, ring)).length % 2 === 1);

/** West, south, east and north edge. */
export const boxOf = ({ coordinates }: MultiPolygon): [number, number, number, number] => {
  const places = coordinates.flatMap(([outline = []]) => outline);
  const [west, south, east, north] = places.reduce(
    ([w = 180, s = 90, e = -180, n = -90], [x = 0, y = 0]) => [
      Math.min(w, x),
      Math.min(s, y),
      Math.max(e, x),
      Math.max(n, y),
    ],
    [] as number[],
  );
  return [west ?? 0, south ?? 0, east ?? 0, north ?? 0];
};

const once = <Value>(read: () => Value): (() => Value) => {
  let value: Value | undefined;
  return () => (value ??= read());
};

/** The world's countries, regions and larger cities as they lie on the map. Each file is read when it is needed. */
export const readOutlines = () => {
  const atlas = (name: string) =>
    once(() => readShapes(require.resolve(`world-atlas/${name}.json`), 'countries'));
  const [coarse, fine] = [atlas('countries-50m'), atlas('countries-10m')];
  const regions = once(() => readShapes(join(__dirname, 'regions.json'), 'all'));
  const cities = once(
    () => new Map(readShapes(join(__dirname, 'cityOutlines.json'), 'all').map((each) => [each.id, each])),
  );

  const findIn = (shapes: Shape[], { number, name }: Country) =>
    shapes.find((shape) => (number ? shape.id === number : shape.name === name))?.outline();
  /** The atlas draws the land overseas as part of its country. */
  const joinRegions = ({ code }: Country): MultiPolygon | undefined => {
    const parts = regions().filter(({ id }) => id.startsWith(`${code.toUpperCase()}.`));
    const coordinates = parts.flatMap(({ outline }) => outline()?.coordinates ?? []);
    return coordinates.length ? { type: 'MultiPolygon', coordinates } : undefined;
  };
  const sketch = (country: Country): MultiPolygon | undefined =>
    findIn(coarse(), country) ?? joinRegions(country);
  return {
    regions,
    /** Without the smallest countries, but at once. */
    sketch,
    ofCountry: (country: Country): MultiPolygon | undefined => sketch(country) ?? findIn(fine(), country),
    ofTown: (id: number): MultiPolygon | undefined => cities().get(String(id))?.outline(),
    /** To the last bend. */
    exact: (country: Country): MultiPolygon | undefined => findIn(fine(), country),
  };
};

export type Outlines = ReturnType<typeof readOutlines>;
