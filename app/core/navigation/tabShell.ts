import type { ScreenEntry } from './ScreenEntry';
import { type ScreenName, screenNames } from './screenNames';
import { loadScreen, screenRegistry } from './screenRegistry';

/** What only signed-in people see: it comes when somebody is, or is about to be. */
export const tabShell: ScreenEntry = { load: () => import('./TabNavigator').then((m) => m.TabNavigator) };

export const drawer: ScreenEntry = {
  load: () => import('./drawer/BottomDrawer').then((m) => m.BottomDrawer),
};

/** Fetches the shell and its first screen while something else is still under way. */
export const preloadTabShell = async (screen: ScreenName = screenNames.Dashboard): Promise<void> => {
  const entries = [tabShell, drawer, screenRegistry.find(screen)];
  await Promise.all(entries.map((entry) => entry && loadScreen(entry)));
};
