import type { LazyView } from '../core/navigation/ScreenEntry';
import { screenNames } from '../core/navigation/screenNames';
import { loadScreen, screenRegistry } from '../core/navigation/screenRegistry';

/** What only signed-in people see: it comes when somebody is, or is about to be. */
export const tabShell: LazyView = { load: () => import('./TabNavigator').then((m) => m.TabNavigator) };

export const drawer: LazyView = {
  load: () => import('./drawer/BottomDrawer').then((m) => m.BottomDrawer),
};

/** Fetches the shell and its first screen while something else is still under way. */
export const preloadTabShell = async (): Promise<void> => {
  const home = screenRegistry.find(screenNames.Dashboard);
  await Promise.all([tabShell, home].map((entry) => entry && loadScreen(entry)));
};
