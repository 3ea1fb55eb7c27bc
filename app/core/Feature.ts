import type { ComponentType } from 'react';
import type { Middleware, Reducer } from 'redux';

import type { KeptFacts } from './known/keptFacts';
import type { Ports } from './ports';
import type { SentKinds } from './sent/types';
import type { RootState } from './store/types';

/**
 * What an area hands to the application. Reducers are always loaded, everything else when it is needed. Its screens
 * stand beside it in the same file (`defineScreens`).
 * Write `const reducers = {...}` and `Feature<typeof reducers>`: the root state's type comes from the reducers,
 * and the ports speak of the root state.
 */
export interface Feature<Reducers extends object = Record<string, Reducer>> {
  reducers: Reducers;
  middlewares?: Record<string, Middleware>;
  ports?: Partial<Ports>;
  /** How it sends what people have pressed for. */
  sent?: SentKinds;
  /** What a person needs without a network: it lies on the phone, and is there before the first screen. */
  kept?: KeptFacts;
  /** Views that lie above every screen, in the order of the areas and of this list. */
  overlays?: readonly Overlay[];
}

export interface Overlay {
  /**
   * A banner lies at the top, and the screens begin below it. A cover lies over the screens, or draws nothing and
   * only keeps something running.
   */
  place: 'banner' | 'cover';
  /** The view is mounted for as long as this holds; its code comes then. */
  isShown: (state: RootState) => boolean;
  /** From the first time on it stays mounted: it closes by itself, as slowly as it likes. */
  stays?: true;
  load: () => Promise<ComponentType<never>>;
}
