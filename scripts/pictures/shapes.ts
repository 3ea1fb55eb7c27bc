/** The colours of the illustrations: the brand blue with its neighbours, and three accents. */
export const tone = {
  ground: '#E6F1FA',
  pale: '#C9E0F3',
  sky: '#8FC3E8',
  blue: '#3777BC',
  navy: '#213D60',
  white: '#FFFFFF',
  red: '#C22F4B',
  green: '#7DB83A',
  sun: '#F5B946',
  skin: '#F2C6A0',
} as const;

export const circle = (x: number, y: number, radius: number, fill: string): string =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;

export const box = (
  [x, y, width, height]: readonly [number, number, number, number],
  fill: string,
  radius = 0,
): string => `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

export const shape = (path: string, fill: string): string => `<path d="${path}" fill="${fill}"/>`;

export const line = (path: string, colour: string, width: number, dashes = ''): string =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" ` +
  `stroke-linejoin="round"${dashes && ` stroke-dasharray="${dashes}"`}/>`;

export const moved = (x: number, y: number, drawing: string, scale = 1): string =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`;

/** The soft ground that every illustration stands on, 100 by 100. */
const blob = 'M50 4C74 0 97 17 98 45C99 73 84 97 54 97C26 97 3 82 2 55C1 27 24 8 50 4Z';
export const ground = (width: number, height: number, fill: string = tone.ground): string =>
  `<path transform="scale(${width / 100} ${height / 100})" d="${blob}" fill="${fill}"/>`;

/** About 40 by 24. */
export const cloud = (fill: string = tone.white): string =>
  shape('M9 24a9 9 0 0 1-1-17.9A12 12 0 0 1 30 8a8 8 0 0 1 2 16Z', fill);

/** A map pin, 40 by 52, its tip at the bottom. */
export const pin = (fill: string, inside = circle(20, 20, 7.5, tone.white)): string =>
  shape('M20 52C12 40 2 32 2 19.5a18 18 0 0 1 36 0C38 32 28 40 20 52Z', fill) + inside;

/** A bell, 60 by 66. */
export const bell = (fill: string, shade: string): string =>
  circle(30, 57, 8, shade) +
  circle(30, 6, 5, shade) +
  shape(
    'M30 6C17 6 11 16 11 28c0 12-3 17-8 22-2 3 0 6 3 6h48c3 0 5-3 3-6-5-5-8-10-8-22C49 16 43 6 30 6Z',
    fill,
  ) +
  box([4, 48, 52, 8], shade, 4);

export const tick = (x: number, y: number, radius: number, fill: string = tone.green): string =>
  circle(x, y, radius + radius / 5, tone.white) +
  circle(x, y, radius, fill) +
  moved(x, y, line('M-5 0L-1.5 3.8L5.4 -3.8', tone.white, 2.6), radius / 10);

/** A star with four points around its place. */
export const spark = (x: number, y: number, size: number, fill: string = tone.sun): string =>
  moved(
    x,
    y,
    shape('M0 -5C.7 -1.4 1.4 -.7 5 0C1.4 .7 .7 1.4 0 5C-.7 1.4 -1.4 .7 -5 0C-1.4 -.7 -.7 -1.4 0 -5Z', fill),
    size / 5,
  );

/** A phone, 70 by 124, with what its screen shows. */
export const phone = (screen: string): string =>
  box([0, 0, 70, 124], tone.navy, 11) +
  box([4, 4, 62, 116], tone.white, 8) +
  box([26, 8, 18, 3], tone.navy, 1.5) +
  screen;

export const textLines = (
  x: number,
  y: number,
  widths: readonly number[],
  fill: string = tone.pale,
): string => widths.map((width, row) => box([x, y + row * 8, width, 4], fill, 2)).join('');
