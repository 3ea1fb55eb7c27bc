import type { ComponentType } from 'react';

import type { navigation } from './navigation';
import type { ParamsOf } from './RouteParams';
import type { ScreenName } from './screenNames';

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

export interface ScreenEntry {
  /** A screen comes when it is opened; `component` is for the few that the start shows. */
  load?: () => Promise<ComponentType<never>>;
  component?: ComponentType<never>;
  initialParams?: AnyParams | ((context: { navigation: typeof navigation }) => AnyParams);
}

export type ScreenTable = Partial<Record<ScreenName, ScreenEntry>>;
