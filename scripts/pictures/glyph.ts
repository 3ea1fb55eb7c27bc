import { readFileSync } from 'node:fs';

export interface GlyphPlace {
  x?: number;
  y?: number;
  size?: number;
  colour?: string;
  /** Degrees, clockwise. */
  turn?: number;
}

const read = (name: string): string => {
  const svg = readFileSync(`node_modules/@mdi/svg/svg/${name}.svg`, 'utf8');
  const path = /<path d="([^"]+)"/.exec(svg)?.[1];
  if (!path) throw new Error(`The icon ${name} has no path`);
  return path;
};

/** An icon of the set, which draws on 24 by 24. */
export const glyph = (
  name: string,
  { x = 0, y = 0, size = 24, colour = '#000', turn = 0 }: GlyphPlace = {},
): string =>
  `<path transform="translate(${x} ${y}) scale(${size / 24}) rotate(${turn} 12 12)" ` +
  `fill="${colour}" d="${read(name)}"/>`;

const eventSize = 80;

/** A white icon with a dark edge, 80 by 80: it can be seen on the light colours of the severities, too. */
export const eventGlyph = (name: string): string => {
  const drawing = glyph(name, { x: 4, y: 4, size: eventSize - 8, colour: '#FFFFFF' });
  const edge = 'stroke="#1B2733" stroke-width="2.4" stroke-linejoin="round" paint-order="stroke"';
  return drawing.replace('<path', `<path ${edge}`);
};
