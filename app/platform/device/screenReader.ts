import { AccessibilityInfo } from 'react-native';

import type { ScreenReader } from './screenReader.types';

let isOn = false;

const remember = (value: boolean): void => {
  isOn = value;
};

export const screenReader: ScreenReader = {
  follow: () => {
    AccessibilityInfo.addEventListener('screenReaderChanged', remember);
    AccessibilityInfo.isScreenReaderEnabled().then(remember, () => undefined);
  },
  get isOn() {
    return isOn;
  },
  get needsScrollView() {
    return isOn;
  },
};
