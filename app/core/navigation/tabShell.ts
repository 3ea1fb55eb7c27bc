import type { ScreenEntry } from './ScreenEntry';
import { screenNames } from './screenNames';
import { loadScreen, screenRegistry } from './screenRegistry';

/** What only signed-in people see: it comes when somebody is, or is about to be. */
export const tabShell: ScreenEntry = { load: () => import('./TabNavigator').then((m) => m.TabNavigator) };

export const drawer: ScreenEntry = {
  load: () => import('./drawer/BottomDrawer').then((m) => m.BottomDrawer),
};

/** Fetches the shell and its first screen while something else is still under way. */
export const preloadTabShell = async (): Promise<void> => {
  const home = screenRegistry.find(screenNames.Dashboard);
  await Promise.all([tabShell, home].map((entry) => entry && loadScreen(entry)));
};
