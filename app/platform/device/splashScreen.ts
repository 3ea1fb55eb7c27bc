import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

import type { SplashScreen } from './splashScreen.types';

export const splashScreen: SplashScreen = {
  keep: async () => {
    await preventAutoHideAsync();
  },
  hide: () => hideAsync(),
};
