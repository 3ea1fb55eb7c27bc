import { ports } from '../core/ports';
import { deviceLocale } from '../platform/deviceLocale';
import { isArabic } from './isArabic';
import type { LocaleCode } from './types';

const restart = async (): Promise<void> => {
  await ports.saveSessionInfo();
  await deviceLocale.restartApplication();
};

/** Turns the layout round where the language needs it. That takes a restart, which keeps the person signed in. */
export const settleLayoutDirection = async (locale: LocaleCode, mayTurnBack: boolean): Promise<void> => {
  if (isArabic(locale) === deviceLocale.isRTL) return;
  if (isArabic(locale)) {
    deviceLocale.forceRTL(true);
    await restart();
  } else if (mayTurnBack) {
    deviceLocale.allowRTL(false);
    deviceLocale.forceRTL(false);
    await restart();
  }
};
