import type { Polygon, Position } from 'geojson';

import { chance } from '../world/chance';

const corners = 24;
const bends = [2, 3, 5];

const peoplePerSquareKilometre = 4000;

/** Of a round town with room for all its people. */
export const kilometresAround = (people: number): number =>
  Math.sqrt(people / peoplePerSquareKilometre / Math.PI);

/**
 * Built-up land of a town whose outline nobody has drawn: room for its people, and not quite round. The place, and how
 * far the town reaches to the east and to the south of it, are in whichever measure the map has.
 */
export const townShape = (
  name: string,
  [x = 0, y = 0]: Position,
  [east, south]: [number, number],
): Polygon => {
  const ring = Array.from({ length: corners + 1 }, (_, corner): Position => {
    const angle = ((corner % corners) / corners) * 2 * Math.PI;
    const bulge = bends.reduce(
      (sum, bend) => sum + Math.cos(bend * angle + chance(`${name} ${bend}`) * 2 * Math.PI) / (8 + 2 * bend),
      1,
    );
    return [x + Math.cos(angle) * east * bulge, y + Math.sin(angle) * south * bulge];
  });
  return { type: 'Polygon', coordinates: [ring] };
};
