import { reloadAppAsync } from 'expo';
import { I18nManager } from 'react-native';

import type { DeviceLocale } from './deviceLocale.types';

export const deviceLocale: DeviceLocale = {
  localeIdentifier: () => I18nManager.getConstants().localeIdentifier ?? null,
  get isRTL() {
    return I18nManager.isRTL;
  },
  allowRTL: (allowed) => I18nManager.allowRTL(allowed),
  forceRTL: (forced) => I18nManager.forceRTL(forced),
  restartApplication: () => reloadAppAsync(),
  // A phone reads and writes in its own language.
  announceLanguage: () => undefined,
};
