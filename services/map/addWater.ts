import { mendCut, type Ring } from './mendCut';
import { extent, type Layers, type Tile } from './tile';

const isClockwise = (ring: Ring): boolean =>
  ring.reduce((area, [x, y], index) => {
    const [x2, y2] = ring[index + 1] ?? ring[0] ?? [x, y];
    return area + x * y2 - x2 * y;
  }, 0) > 0;

/** Beyond the edge at which land is cut, so that no cut shows. */
const beyond = extent / 32;
const [least, most] = [-beyond, extent + beyond];
const whole: Ring = [
  [least, least],
  [most, least],
  [most, most],
  [least, most],
  [least, least],
];

/** The sea is what a tile has beside land: land becomes a hole in it, and a hole in the land becomes water. */
const seaAround = ({ features }: Tile): Tile['features'][number] => {
  const land = mendCut(features.flatMap(({ geometry }) => geometry as Ring[]));
  const rings = land.map((ring) => ring.toReversed());
  const isHole = (ring: Ring) => !isClockwise(ring);
  return {
    type: 3,
    tags: {},
    geometry: [whole, ...rings.filter(isHole), ...rings.filter((ring) => !isHole(ring))],
  };
};

/**
 * The sea lies below the land in every tile, so that where one is missing the map shows neither. Seen from close by it
 * comes once more, around the land: drawn after the towns, it gives them their shores.
 */
export const addWater = (
  { lakes = { features: [] }, ...layers }: Layers,
  { hasTowns }: { hasTowns: boolean },
): Layers => {
  const shores = hasTowns ? [seaAround(layers.land ?? { features: [] })] : [];
  const sea: Tile['features'] = [{ type: 3, tags: {}, geometry: [whole] }];
  return { ...layers, sea: { features: sea }, water: { features: [...shores, ...lakes.features] } };
};
