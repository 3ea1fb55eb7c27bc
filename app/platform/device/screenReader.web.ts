import type { ScreenReader } from './screenReader.types';

/** A page can't tell whether it is read aloud, and its automation finds things by their ids. */
export const screenReader: ScreenReader = {
  follow: () => undefined,
  subscribe: () => () => undefined,
  isOn: true,
  needsScrollView: false,
};
