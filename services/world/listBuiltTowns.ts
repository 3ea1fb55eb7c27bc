/*
 * Gives a built-up area to the largest town inside it, provided that town has more than twice the
 * people of the second. Smaller towns than fewestPeople are neither candidates nor rivals.
 */
import type { MultiPolygon } from 'geojson';

import { readLandCover } from '../map/landCover';
import { boxOf, isInside, round } from './outlines';
import type { WorldPlace } from './worldPlace';

const fewestPeople = 50_000;

/** Built-up areas that one town dominates, by its id: where several of a size have grown together, none has it. */
export const listBuiltTowns = (places: WorldPlace[]): [id: string, outline: MultiPolygon][] => {
  const towns = places.filter(({ kind, people }) => kind === 'place' && people >= fewestPeople);
  return readLandCover().built.flatMap(({ geometry }): [string, MultiPolygon][] => {
    const outline: MultiPolygon = { type: 'MultiPolygon', coordinates: [geometry.coordinates] };
    // The box sorts out most towns cheaply before isInside walks the rings.
    const [west, south, east, north] = boxOf(outline);
    const [largest, second] = towns
      .filter(({ at: [x, y] }) => x >= west && x <= east && y >= south && y <= north)
      .filter(({ at }) => isInside(at, outline))
      .sort((one, other) => other.people - one.people);
    // 300,000 against 140,000 wins; 300,000 against 150,000 does not. A lone town is measured
    // against 0.
    return largest && largest.people > 2 * (second?.people ?? 0) ? [[largest.id, round(outline)]] : [];
  });
};
