import { createContext } from 'react';
import type { EdgeInsets } from 'react-native-safe-area-context';

/** What the system's bars cover of the whole window, for views inside an area that leaves them free. */
export const WindowInsetsContext = createContext<EdgeInsets | undefined>(undefined);
