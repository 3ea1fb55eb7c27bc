import type sharp from 'sharp';

import type { Picture } from './Picture';

const cell = { width: 150, height: 118 };
const columns = 10;

const label = (name: string): string =>
  `<text x="75" y="112" text-anchor="middle" font-family="Lato" font-size="11" fill="#DDE6EE">${name}</text>`;

/** All pictures at twice their size, large ones made to fit, with their names. */
export const contactSheet = async (
  draw: typeof sharp,
  pictures: readonly Picture[],
  file: string,
): Promise<void> => {
  const cells = pictures.map(({ file: path, width, height, drawing }, index) => {
    const scale = Math.min(2, 146 / width, 96 / height);
    const place = `translate(${(index % columns) * cell.width} ${Math.floor(index / columns) * cell.height})`;
    const inner = `translate(${75 - (width * scale) / 2} ${49 - (height * scale) / 2}) scale(${scale})`;
    const ids = drawing.replace(/id="|url\(#/g, (found) => `${found}n${index}`);
    return `<g transform="${place}"><rect x="1" y="1" width="148" height="97" fill="#8FA6BA"/><g transform="${inner}">${ids}</g>${label(path.split('/').pop() ?? '')}</g>`;
  });
  const height = Math.ceil(pictures.length / columns) * cell.height;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${columns * cell.width}" height="${height}"><rect width="100%" height="100%" fill="#111820"/>${cells.join('')}</svg>`;
  await draw(Buffer.from(svg)).png().toFile(file);
};
