import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** When the file, or the newest one in the folder, was changed last. */
export const newest = (path: string): number => {
  const facts = statSync(path);
  if (!facts.isDirectory()) return facts.mtimeMs;
  return Math.max(facts.mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))));
};
