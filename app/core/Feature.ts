import type { Middleware, Reducer } from '@reduxjs/toolkit';
import type { ComponentType } from 'react';

import type { ScreenTable } from './navigation/ScreenEntry';
import type { Ports } from './ports';

/**
 * What an area hands to the application. Reducers are always loaded, everything else when it is needed.
 * Write `const reducers = {...}` and `Feature<typeof reducers>`: the root state's type comes from the reducers,
 * and the ports speak of the root state.
 */
export interface Feature<Reducers extends object = Record<string, Reducer>> {
  reducers: Reducers;
  middlewares?: Record<string, Middleware>;
  screens?: ScreenTable;
  ports?: Partial<Ports>;
  /** Views that the root draws above the screens. */
  overlays?: Record<string, ComponentType>;
}
