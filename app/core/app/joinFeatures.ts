import { screenRegistry } from '../navigation/screenRegistry';
import { fillPorts } from '../ports';
import { currentStore } from '../store/currentStore';
import { coreScreens } from './coreScreens';
import { createAppStore } from './createAppStore';
import { features } from './features';

/** Creates the store and joins the areas to the core. Runs once, before anything else of the application. */
export const joinFeatures = () => {
  const store = createAppStore();
  currentStore.fill(store);
  screenRegistry.fill(coreScreens);
  features.forEach(({ screens = {}, ports = {} }) => {
    screenRegistry.fill(screens);
    fillPorts(ports);
  });
  return store;
};
