import { createGazetteer, type Gazetteer } from './gazetteer';
import { openWorld } from './prepareWorld';

let opened: Promise<Gazetteer> | undefined;

/** The first request for a place waits until 135,000 of them are read; no start does. */
export const openGazetteer = (): Promise<Gazetteer> => {
  opened ??= openWorld().then((read) => createGazetteer((name) => String(read(name) ?? '')));
  opened.catch(() => (opened = undefined));
  return opened;
};
