import type { SplashScreen } from './splashScreen.types';

/** The page shows the application at once. */
export const splashScreen: SplashScreen = { keep: () => Promise.resolve(), hide: () => Promise.resolve() };
