import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * Writes the world's built-up areas, lakes and rivers. The source is too large to be installed for everybody:
 *   cd /tmp && apt-get download marble-qt-data && dpkg -x marble-qt-data*.deb maps
 *   npx tsx scripts/make-land-cover.ts /tmp/maps/usr/share/marble/data/naturalearth
 * Outlines: Natural Earth (public domain), in steps of half an arc minute.
 */
const folder = process.argv[2] ?? '.';
const [innerRing, severalParts] = [3, 4];
const steps = 120;

type Place = [x: number, y: number];
type Shape = Place[][];

/** Each place is followed by others that are told by their distance from it. */
const readLine = (file: Buffer, start: number): { line: Place[]; end: number } => {
  let at = start + 4;
  const line: Place[] = [];
  for (let nodes = file.readUInt32BE(start); nodes > 0; nodes -= 1) {
    const [y, x, others] = [file.readInt16BE(at), file.readInt16BE(at + 2), file.readUInt16BE(at + 4)];
    line.push([x, y]);
    for (at += 6, start = at + 2 * others; at < start; at += 2)
      line.push([x + file.readInt8(at + 1), y + file.readInt8(at)]);
  }
  return { line, end: at };
};

const readShapes = (name: string): Shape[] => {
  const file = readFileSync(join(folder, `ne_50m_${name}.pn2`));
  const shapes: Shape[] = [];
  for (let at = 6; at < file.length;) {
    const kind = file.readUInt8(at);
    at += 5;
    if (kind === severalParts) {
      at += 1;
      continue;
    }
    const { line, end } = readLine(file, at);
    if (kind === innerRing) shapes.at(-1)?.push(line);
    else shapes.push([line]);
    at = end;
  }
  return shapes;
};

const arcs: Place[][] = [];
const addArc = (line: Place[]): number =>
  arcs.push(line.map(([x, y], index) => [x - (line[index - 1]?.[0] ?? 0), y - (line[index - 1]?.[1] ?? 0)])) -
  1;

const polygons = (name: string) => ({
  type: 'MultiPolygon',
  arcs: readShapes(name).map((rings) => rings.map((ring) => [addArc(ring)])),
});
const lines = (name: string) => ({
  type: 'MultiLineString',
  arcs: readShapes(name).map(([line = []]) => [addArc(line)]),
});

const objects = {
  built: polygons('urban_areas'),
  lakes: polygons('lakes'),
  rivers: lines('rivers_lake_centerlines'),
};
const transform = { scale: [1 / steps, 1 / steps], translate: [0, 0] };
writeFileSync(
  'services/map/landCover.json',
  `${JSON.stringify({ type: 'Topology', transform, objects, arcs })}\n`,
);
