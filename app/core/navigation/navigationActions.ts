import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';

import type { RouteParams } from './ScreenEntry';

/** Returns to the route where its stack has it already, else adds it. */
export const navigateTo = (name: string, params?: RouteParams): NavigationAction =>
  CommonActions.navigate(name, params, { pop: true });

export const push = (name: string, params?: RouteParams): NavigationAction => StackActions.push(name, params);

/** Replaces the history of the stack that holds the name. */
export const resetTo = (name: string, params: RouteParams): NavigationAction =>
  CommonActions.reset({ index: 0, routes: [{ name, params }] });

/** A target inside a navigator, as its parameters. */
export const nested = (screen: string, params: RouteParams): RouteParams => ({ screen, params, pop: true });
