import type { Feature, Position } from 'geojson';

import { chance } from '../world/chance';

const corners = 24;
const bends = [2, 3, 5];

/**
 * Built-up land of a town whose outline nobody has drawn: room for its people, and not quite round. The radius and the
 * place are parts of the world's square.
 */
export const townShape = (name: string, radius: number, [x = 0, y = 0]: Position): Feature => {
  const ring = Array.from({ length: corners + 1 }, (_, corner): Position => {
    const angle = ((corner % corners) / corners) * 2 * Math.PI;
    const bulge = bends.reduce(
      (sum, bend) => sum + Math.cos(bend * angle + chance(`${name} ${bend}`) * 2 * Math.PI) / (8 + 2 * bend),
      1,
    );
    return [x + Math.cos(angle) * radius * bulge, y + Math.sin(angle) * radius * bulge];
  });
  return { type: 'Feature', properties: {}, geometry: { type: 'Polygon', coordinates: [ring] } };
};
