import type { Gazetteer } from './gazetteer';

let opened: Promise<Gazetteer> | undefined;

/** Unlike `import()`, it also finds sources that a test runner translates on their way. */
// eslint-disable-next-line @typescript-eslint/no-require-imports
const load = () => require('./gazetteer') as typeof import('./gazetteer');

/** 135,000 places take half a second to read, so the first who asks for one waits for them, and no start does. */
export const openGazetteer = (): Promise<Gazetteer> =>
  (opened ??= Promise.resolve().then(() => load().createGazetteer()));
