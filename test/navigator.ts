import type { NavigationAction } from '@react-navigation/native';

import { navigationRef } from '../app/core/navigation/dispatchNavigation';

/** A screen that the application has opened, or its step back. */
interface Move {
  screen: string;
  params?: object;
}

interface Target {
  name?: string;
  screen?: string;
  params?: Target;
}

const visited: Move[] = [];

/** The innermost screen: the others are navigators around it. */
const innermost = ({ name, screen, params }: Target): Move =>
  params?.screen ? innermost(params) : { screen: screen ?? name ?? '', params };

const describe = ({ type, payload = {} }: NavigationAction): Move => {
  if (type === 'GO_BACK') return { screen: 'back' };
  return innermost('routes' in payload ? ((payload.routes as Target[])[0] ?? {}) : payload);
};

/** Stands in the place of the screens: notes where each move leads. */
export const openNavigator = (): Move[] => {
  visited.splice(0);
  Object.assign(navigationRef, {
    isReady: () => true,
    getRootState: () => ({ routes: [{ name: 'BottomTabNavigator' }] }),
    dispatch: (action: NavigationAction) => {
      // New parameters lead nowhere.
      if (action.type !== 'SET_PARAMS') visited.push(describe(action));
    },
    getCurrentRoute: () => {
      const { screen: name = '', params } = visited.at(-1) ?? {};
      return { key: name, name, params };
    },
  });
  return visited;
};
