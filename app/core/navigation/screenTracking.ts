import type { RouteParams } from './ScreenEntry';

interface TrackedScreen {
  name: string;
  params: RouteParams | null;
}

type ScreenListener = (name: string) => void;

let current: TrackedScreen = { name: '', params: null };
let previous: TrackedScreen = { name: '', params: null };
const listeners = new Set<ScreenListener>();

/** Which screen is on top, and which lay below it. Changed by the root's state handler alone. */
export const screenTracking = {
  get currentScreen(): string {
    return current.name;
  },
  get previousScreen(): string {
    return previous.name;
  },
  /** Listeners hear the new name while `currentScreen` still gives the old one. */
  setCurrentScreenName: (name: string, params: RouteParams | null): void => {
    listeners.forEach((listener) => listener(name));
    current = { name, params };
  },
  setPreviousScreenName: (name: string, params: RouteParams | null): void => {
    previous = { name, params };
  },
  subscribe: (listener: ScreenListener): void => void listeners.add(listener),
  unsubscribe: (listener: ScreenListener): void => void listeners.delete(listener),
};
