import { createContext, use } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** What the system's bars cover of the place where a view stands: nothing at the top and bottom of a screen. */
export const useScreenInsets = (): EdgeInsets => use(SafeAreaInsetsContext) ?? none;

/** What the system's bars cover of the whole window, for views inside an area that leaves them free. */
export const WindowInsetsContext = createContext<EdgeInsets | undefined>(undefined);

/** What the system's bars cover of the window: for modals and all else that is drawn over the screens. */
export const useWindowInsets = (): EdgeInsets => {
  const ofScreen = useScreenInsets();
  return use(WindowInsetsContext) ?? ofScreen;
};
