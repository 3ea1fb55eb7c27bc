import { use } from 'react';
import type { EdgeInsets } from 'react-native-safe-area-context';

import { useScreenInsets } from './useScreenInsets';
import { WindowInsetsContext } from './WindowInsetsContext';

/** What the system's bars cover of the window: for modals and all else that is drawn over the screens. */
export const useWindowInsets = (): EdgeInsets => {
  const ofScreen = useScreenInsets();
  return use(WindowInsetsContext) ?? ofScreen;
};
