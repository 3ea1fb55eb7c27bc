import { execFile } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';

import { newest } from '../../scripts/newest';
import { unpack } from './pack';

const root = join(__dirname, '../..');
const target = join(root, 'dist/world');
const sources = ['services/map', 'services/world', 'package-lock.json'].map((path) => join(root, path));

const isCurrent = (): boolean =>
  existsSync(target) && statSync(target).mtimeMs > Math.max(...sources.map(newest));

/** In a process of its own, which reads the TypeScript sources whatever has compiled this file. */
const write = async (): Promise<void> => {
  const script = join(__dirname, 'writeWorld.ts');
  await promisify(execFile)(process.execPath, [require.resolve('tsx/cli'), script, target], { cwd: root });
};

let underWay: Promise<void> | undefined;

/**
 * Coasts and 135,000 places take seconds to read and to cut into tiles. That is done once, beside whatever else goes
 * on, and kept in a file until its sources change.
 */
export const prepareWorld = (): Promise<void> =>
  (underWay ??= (isCurrent() ? Promise.resolve() : write()).finally(() => (underWay = undefined)));

let opened: Promise<ReturnType<typeof unpack>> | undefined;

/** The pieces of the world as they were prepared: read by the first who asks for one, and no start waits for it. */
export const openWorld = (): Promise<ReturnType<typeof unpack>> => {
  opened ??= prepareWorld()
    .then(() => readFile(target))
    .then(unpack);
  opened.catch(() => (opened = undefined));
  return opened;
};
