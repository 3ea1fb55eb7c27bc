import { extent, type Layers, type Tile } from './tile';

type Ring = [number, number][];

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
  const rings = features.flatMap(({ geometry }) => geometry as Ring[]).map((ring) => ring.toReversed());
  const isHole = (ring: Ring) => !isClockwise(ring);
  return {
    type: 3,
    tags: {},
    geometry: [whole, ...rings.filter(isHole), ...rings.filter((ring) => !isHole(ring))],
  };
};

/** Puts sea and lakes in the place of the land. Drawn after the towns, they give them their shores. */
export const addWater = ({
  land = { features: [] },
  lakes = { features: [] },
  ...layers
}: Layers): Layers => ({
  ...layers,
  water: { features: [seaAround(land), ...lakes.features] },
});
