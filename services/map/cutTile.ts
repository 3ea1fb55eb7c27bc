import type { Feature, Position } from 'geojson';

import { extent, finest, type Layers, showsAt, type Tile, trunk } from './tile';

type Part = Tile['features'][number];

/** Where the trunk's tile lies in the square of the whole world. */
const placeIn =
  (left: number, top: number) =>
  ([x = 0, y = 0]: Position): Position =>
    [left + x / trunk.extent, top + y / trunk.extent].map((at) => at / 2 ** trunk.zoom);

/** A tile lists the rings of all its polygons: outer ones run one way, and the holes after them the other. */
const isHole = (ring: Position[]): boolean =>
  ring.reduce((area, [x = 0, y = 0], index) => {
    const [x2 = 0, y2 = 0] = ring[index + 1] ?? ring[0] ?? [];
    return area + x * y2 - x2 * y;
  }, 0) < 0;

const group = (rings: Position[][]): Position[][][] => {
  const polygons: Position[][][] = [];
  for (const ring of rings)
    if (isHole(ring)) polygons.at(-1)?.push(ring);
    else polygons.push([ring]);
  return polygons;
};

const toFeature = ({ type, tags, geometry }: Part, place: (at: Position) => Position): Feature => ({
  type: 'Feature',
  properties: tags,
  geometry:
    type === 1
      ? { type: 'MultiPoint', coordinates: geometry.map(place) }
      : { type: 'MultiPolygon', coordinates: group(geometry.map((ring) => ring.map(place))) },
});

/** Both libraries exist as modules only. */
const loadLibraries = async () => {
  const [{ geoJSONToTile }, { fromGeojsonVt }] = await Promise.all([
    import('@maplibre/geojson-vt'),
    import('@maplibre/vt-pbf'),
  ]);
  return { geoJSONToTile, fromGeojsonVt };
};

/** Cuts a fine tile out of the trunk's. */
export const cutTile = async (from: string, [zoom, x, y]: [number, number, number]): Promise<Uint8Array> => {
  const { geoJSONToTile, fromGeojsonVt } = await loadLibraries();
  const steps = 2 ** (zoom - trunk.zoom);
  const place = placeIn(Math.floor(x / steps), Math.floor(y / steps));
  const isShown = showsAt(zoom);
  const options = { coordinates: 'unitSquare', clip: true, maxZoom: finest, extent } as const;
  const layers = Object.entries(JSON.parse(from) as Layers).map(([name, { features }]) => {
    const shown = features.filter(({ tags }) => isShown(tags)).map((part) => toFeature(part, place));
    const tile = geoJSONToTile({ type: 'FeatureCollection', features: shown }, zoom, x, y, options);
    return [name, tile] as const;
  });
  return fromGeojsonVt(Object.fromEntries(layers), { version: 2, extent });
};
