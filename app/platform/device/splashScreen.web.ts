import type { SplashScreen } from './splashScreen.types';

let tellOfFirstScreen: () => void;

/** Ends when the application has drawn its first screen. */
export const firstScreen = new Promise<void>((resolve) => {
  tellOfFirstScreen = resolve;
});

/** The page shows the application at once. */
export const splashScreen: SplashScreen = {
  keep: () => Promise.resolve(),
  hide: async () => tellOfFirstScreen(),
};
