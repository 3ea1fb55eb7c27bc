import { existsSync, mkdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { newest } from './newest';
import { run } from './run';

const sources = [
  'app',
  'index.ts',
  'app.config.ts',
  'metro.config.js',
  'babel.config.js',
  'package-lock.json',
];

interface Build {
  /** The folder that it fills. */
  target: string;
  /** For whom: "the browser". */
  reader: string;
  commands: string[];
}

/** Builds the application, unless what is there is newer than every source. */
export const buildOnce = async ({ target, reader, commands }: Build): Promise<void> => {
  const stamp = join(target, '.exported');
  if (existsSync(stamp) && statSync(stamp).mtimeMs > Math.max(...sources.map(newest))) return;
  console.log(`Building the application for ${reader}, this takes a minute …`);
  const begun = new Date().toISOString();
  rmSync(target, { recursive: true, force: true });
  mkdirSync(target, { recursive: true });
  for (const command of commands) {
    const { code, output } = await run(command, { quiet: true });
    if (code !== 0) throw new Error(`The build for ${reader} failed:\n${output}`);
  }
  writeFileSync(stamp, begun);
};
