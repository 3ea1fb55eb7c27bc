import type { ComponentType } from 'react';

import type { LazyView, ScreenEntry, ScreenTable } from './ScreenEntry';
import type { OpenedScreen, ScreenName } from './screenNames';

let screens: ScreenTable = {};

/** The screens of all areas by route name. The start-up fills it before the first navigator is drawn. */
export const screenRegistry = {
  fill: (table: ScreenTable): void => {
    const isInThisBuild = ([, { load, component }]: [string, LazyView]) => Boolean(load ?? component);
    screens = Object.fromEntries(Object.entries(table).filter(isInThisBuild));
  },
  find: (name: ScreenName): ScreenEntry | undefined => screens[name as OpenedScreen],
  /** What can be opened on one side of the application. */
  namesOf: (side: 'signedIn' | 'signedOut'): OpenedScreen[] =>
    (Object.keys(screens) as OpenedScreen[]).filter((name) =>
      [side, 'both'].includes(screens[name]?.side ?? ''),
    ),
};

export type AnyScreen = ComponentType<Record<string, unknown>>;

const loaded = new Map<LazyView, AnyScreen>();

export const loadedScreen = (entry: LazyView): AnyScreen | undefined =>
  (entry.component as AnyScreen | undefined) ?? loaded.get(entry);

/** Fetches the code of a screen once; a failed fetch can be tried again. */
export const loadScreen = async (entry: LazyView): Promise<AnyScreen | undefined> => {
  const known = loadedScreen(entry);
  if (known || !entry.load) return known;
  const screen = (await entry.load()) as AnyScreen;
  loaded.set(entry, screen);
  return screen;
};
