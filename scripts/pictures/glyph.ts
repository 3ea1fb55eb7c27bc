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
