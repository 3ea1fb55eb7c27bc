import type { Gazetteer } from './gazetteer';

let opened: Promise<Gazetteer> | undefined;

/** 135,000 places take half a second to read, so the first who asks for one waits for them, and no start does. */
export const openGazetteer = (): Promise<Gazetteer> =>
  (opened ??= import('./gazetteer').then(({ createGazetteer }) => createGazetteer()));
