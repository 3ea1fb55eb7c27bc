/**
 * Draws every picture of the application from the open icon set and from the compositions in pictures/.
 * `npx tsx scripts/make-pictures.ts [contact-sheet.png]`
 */
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';

import { allPictures } from './pictures/allPictures';
import { contactSheet } from './pictures/contactSheet';
import type { Picture } from './pictures/Picture';

/** Word marks are set in the application's own font. */
const findOwnFonts = (): void => {
  const folder = mkdtempSync(join(tmpdir(), 'fonts-'));
  const settings = `<fontconfig><dir>${resolve('app/assets/fonts')}</dir><cachedir>${folder}</cachedir></fontconfig>`;
  process.env.FONTCONFIG_FILE = join(folder, 'fonts.conf');
  writeFileSync(process.env.FONTCONFIG_FILE, settings);
};

const toSvg = ({ width, height, drawing }: Picture, density: number): Buffer =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width * density}" height="${height * density}" ` +
      `viewBox="0 0 ${width} ${height}">${drawing}</svg>`,
  );

const main = async (): Promise<void> => {
  findOwnFonts();
  const { default: sharp } = await import('sharp');
  const pictures = allPictures();
  for (const picture of pictures) {
    mkdirSync(dirname(picture.file), { recursive: true });
    for (const density of picture.densities) {
      const file = `${picture.file}${density === 1 ? '' : `@${density}x`}.png`;
      // A palette makes flat drawings small, but gradients would show steps.
      const palette = !picture.drawing.includes('Gradient');
      await sharp(toSvg(picture, density)).png({ palette, effort: 10 }).toFile(file);
    }
  }
  console.log(`${pictures.length} pictures drawn`);
  const sheet = process.argv[2];
  if (sheet) await contactSheet(sharp, pictures, sheet);
};

void main();
