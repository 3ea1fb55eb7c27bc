import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import type { navigation } from './navigation';
import type { ScreenName } from './screenNames';

export type RouteParams = Record<string, unknown>;

/** The `navigation` property of every screen: the controller, with the screen's own focus events. */
export type ScreenNavigation = typeof navigation & {
  addListener(event: 'focus' | 'blur', listener: () => void): () => void;
};

/** What a screen gets: its route's parameters as properties, and the controller. */
export type ScreenProps<Params = object> = Params & { navigation: ScreenNavigation };

type HeaderOptions = NativeStackNavigationOptions;

export interface ScreenEntry {
  /** A screen comes when it is opened; `component` is for the few that the start shows. */
  load?: () => Promise<ComponentType<never>>;
  component?: ComponentType<never>;
  /** Without it the screen has no header. */
  navigationOptions?:
    HeaderOptions | ((route: { params: RouteParams; navigation: typeof navigation }) => HeaderOptions);
  initialParams?: RouteParams | ((context: { navigation: typeof navigation }) => RouteParams);
}

export type ScreenTable = Partial<Record<ScreenName, ScreenEntry>>;
