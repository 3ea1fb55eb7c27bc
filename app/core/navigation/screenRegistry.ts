import type { ComponentType } from 'react';

import type { ScreenEntry, ScreenTable } from './ScreenEntry';
import { type ScreenName } from './screenNames';

const screens: ScreenTable = {};

/** The screens of all areas by route name. The start-up fills it before the first navigator is drawn. */
export const screenRegistry = {
  fill: (table: ScreenTable): void => void Object.assign(screens, table),
  find: (name: ScreenName): ScreenEntry | undefined => screens[name],
};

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
