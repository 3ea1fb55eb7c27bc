import { createSignal } from '../browser/createSignal';
import type { SplashScreen } from './splashScreen.types';

/** The application's first screen is there. */
export const splashHidden = createSignal();

/** The page shows the application at once. */
export const splashScreen: SplashScreen = {
  keep: () => Promise.resolve(),
  hide: async () => splashHidden.tell(),
};
