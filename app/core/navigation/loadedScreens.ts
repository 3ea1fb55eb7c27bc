import type { ComponentType } from 'react';

import type { ScreenEntry } from './ScreenEntry';

export type AnyScreen = ComponentType<Record<string, unknown>>;

const loaded = new Map<ScreenEntry, AnyScreen>();

export const loadedScreen = (entry: ScreenEntry): AnyScreen | undefined =>
  (entry.component as AnyScreen | undefined) ?? loaded.get(entry);

/** Fetches the code of a screen once; a failed fetch can be tried again. */
export const loadScreen = async (entry: ScreenEntry): Promise<AnyScreen | undefined> => {
  const known = loadedScreen(entry);
  if (known || !entry.load) return known;
  const screen = (await entry.load()) as unknown as AnyScreen;
  loaded.set(entry, screen);
  return screen;
};
