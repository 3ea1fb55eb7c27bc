import { existsSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { prepareWorld } from '../services/world/prepareWorld';
import { newest } from './newest';
import { run } from './run';

const target = 'dist/web';
const stamp = join(target, '.exported');
const sources = [
  'app',
  'index.ts',
  'app.config.ts',
  'metro.config.js',
  'babel.config.js',
  'package-lock.json',
];

/** Unless the one that is there is newer than every source. */
const exportApplication = async (): Promise<void> => {
  if (existsSync(stamp) && statSync(stamp).mtimeMs > Math.max(...sources.map(newest))) return;
  console.log('Building the application for the browser, this takes a minute …');
  const begun = new Date().toISOString();
  rmSync(target, { recursive: true, force: true });
  const { code, output } = await run(`npx expo export --platform web --output-dir ${target}`, {
    quiet: true,
  });
  if (code !== 0) throw new Error(`The web export failed:\n${output}`);
  writeFileSync(stamp, begun);
};

/** The web build, and beside it the map's world, so that no services that start later have to prepare it. */
export const exportWeb = async (): Promise<void> => {
  await Promise.all([exportApplication(), prepareWorld()]);
};
