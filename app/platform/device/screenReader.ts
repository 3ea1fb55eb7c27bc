import { AccessibilityInfo } from 'react-native';

import type { ScreenReader } from './screenReader.types';

let isOn = false;
const listeners = new Set<() => void>();

const remember = (value: boolean): void => {
  isOn = value;
  listeners.forEach((listener) => listener());
};

export const screenReader: ScreenReader = {
  follow: () => {
    AccessibilityInfo.addEventListener('screenReaderChanged', remember);
    AccessibilityInfo.isScreenReaderEnabled().then(remember, () => undefined);
  },
  subscribe: (listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  get isOn() {
    return isOn;
  },
  get needsScrollView() {
    return isOn;
  },
};
