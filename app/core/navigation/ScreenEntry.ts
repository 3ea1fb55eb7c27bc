import type { ComponentType } from 'react';

import type { navigation } from './navigation';
import type { ParamsOf } from './RouteParamKeys';
import type { OpenedScreen, ScreenName } from './screenNames';

export type AnyParams = Readonly<Record<string, unknown>>;

/** The `navigation` property of every screen: the controller, with the screen's own focus events. */
export type ScreenNavigation = typeof navigation & {
  addListener(event: 'focus' | 'blur', listener: () => void): () => void;
};

/** What the screen of that name gets: its route's parameters as properties, and the controller. */
export type ScreenProps<Name extends ScreenName> = ParamsOf<Name> & { navigation: ScreenNavigation };

/** A screen with what it is opened with. */
export interface ScreenRoute {
  name: ScreenName;
  params?: object;
}

/** Code that is fetched when its view is first shown. */
export interface LazyView {
  /** A screen comes when it is opened; `component` is for the few that the start shows. */
  load?: () => Promise<ComponentType<never>>;
  component?: ComponentType<never>;
}

export interface ScreenEntry extends LazyView {
  /** Who can open it: people who are signed in, who are signed out, or both. `above` lies over either side. */
  side: 'signedIn' | 'signedOut' | 'both' | 'above';
  initialParams?: AnyParams | ((context: { navigation: typeof navigation }) => AnyParams);
}

export type ScreenTable = Readonly<Partial<Record<OpenedScreen, ScreenEntry>>>;

/** Screens by their names. It keeps the names in its type, so that the start-up misses none. */
export const defineScreens = <Name extends OpenedScreen>(
  table: Record<Name, ScreenEntry>,
): Record<Name, ScreenEntry> => table;
