import type { GeoJSONVT } from '@maplibre/geojson-vt';
import type { GeoJsonProperties } from 'geojson';

export type Tile = NonNullable<ReturnType<GeoJSONVT['getTile']>>;
export type Layers = Record<string, Tile>;
export type TilePlace = [zoom: number, x: number, y: number];

/** The finest tiles that are cut; the map enlarges them when it looks closer. */
export const finest = 15;
export const extent = 4096;

/**
 * Tiles of the zooms above the trunk's are kept ready to be sent. Finer ones are cut, when somebody asks, from the tile
 * of the trunk that they lie in: it has every bend, and reaches further around than others.
 */
export const trunk = { zoom: 6, extent: 65536, buffer: 4096 };

/** What shows from a zoom on: places by their people, names of countries by the square degrees of the land. */
const smallest = [
  { zoom: 10, people: 0, area: 0 },
  { zoom: 9, people: 1000, area: 0 },
  { zoom: 8, people: 5000, area: 0 },
  { zoom: 7, people: 15_000, area: 0 },
  { zoom: 6, people: 50_000, area: 0 },
  { zoom: 5, people: 150_000, area: 0 },
  { zoom: 4, people: 700_000, area: 0.5 },
  { zoom: 3, people: 700_000, area: 2 },
  { zoom: 2, people: 3_000_000, area: 8 },
  { zoom: 0, people: 3_000_000, area: 20 },
];

/** Whether a place or a country's name is large enough to show at a zoom. What has no size always shows. */
export const showsAt =
  (zoom: number) =>
  (facts: GeoJsonProperties): boolean => {
    const { people, area } = smallest.find((step) => zoom >= step.zoom) ?? { people: 0, area: 0 };
    return Number(facts?.population ?? people) >= people && Number(facts?.area ?? area) >= area;
  };
