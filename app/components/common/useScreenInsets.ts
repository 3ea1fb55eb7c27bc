import { use } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** What the system's bars cover of the place where a view stands: nothing at the top and bottom of a screen. */
export const useScreenInsets = (): EdgeInsets => use(SafeAreaInsetsContext) ?? none;
