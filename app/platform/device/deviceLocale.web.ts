import { recordEvent } from '../browser/phoneEvents';
import { stored } from '../browser/stored';
import type { DeviceLocale } from './deviceLocale.types';

const allowed = stored('allowRTL', true);
const forced = stored('forceRTL', false);

/** "en-US" is "en_US" on a phone. */
const localeIdentifier = (): string | null => navigator.language.replaceAll('-', '_') || null;

const isDeviceRTL = (): boolean => /^(ar|fa|he|ur)\b/.test(navigator.language);

export const deviceLocale: DeviceLocale = {
  localeIdentifier,
  isRTL: forced.read() || (allowed.read() && isDeviceRTL()),
  allowRTL: allowed.write,
  forceRTL: forced.write,
  restartApplication: () => {
    recordEvent('restart', 'application');
    window.location.reload();
    return Promise.resolve();
  },
  announceLanguage: (locale) => {
    document.documentElement.lang = locale.replaceAll('_', '-');
  },
};
