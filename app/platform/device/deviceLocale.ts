import { reloadAppAsync } from 'expo';
import { I18nManager, Platform, Settings } from 'react-native';

import type { DeviceLocale } from './deviceLocale.types';

const readSetting = (name: string): unknown => Settings.get(name);

/** An iPhone has it among its settings, as it has its languages: "en-GB". */
const readAppleLocale = (): string | null => {
  const languages = readSetting('AppleLanguages');
  const first: unknown = Array.isArray(languages) ? languages[0] : undefined;
  const locale = readSetting('AppleLocale') || (typeof first === 'string' && first.replace('-', '_'));
  return typeof locale === 'string' ? locale : null;
};

/** By then a run that restarts has ended. */
const endMs = 1000;

export const deviceLocale: DeviceLocale = {
  localeIdentifier: () =>
    Platform.OS === 'ios' ? readAppleLocale() : (I18nManager.getConstants().localeIdentifier ?? null),
  get isRTL() {
    return I18nManager.isRTL;
  },
  allowRTL: (allowed) => I18nManager.allowRTL(allowed),
  forceRTL: (forced) => {
    I18nManager.forceRTL(forced);
    // As in a browser: what a style has on the left stays there. "start" and "end" turn round.
    I18nManager.swapLeftAndRightInRTL(false);
  },
  restartApplication: async () => {
    await reloadAppAsync();
    // It has only begun. Until then this run mustn't go on, nor write what the next one reads.
    await new Promise((resolve) => setTimeout(resolve, endMs));
  },
  // A phone reads and writes in its own language.
  announceLanguage: () => undefined,
};
