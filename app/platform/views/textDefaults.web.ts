import { deviceLocale } from '../device/deviceLocale.web';
import type { TextDefaults } from './textDefaults.types';

/**
 * A browser page doesn't follow the system's text size. It reads an empty field from left to right, which puts
 * the last mark of an Arabic hint at its beginning.
 */
export const textDefaults: TextDefaults = {
  align: deviceLocale.isRTL ? { start: 'right', end: 'left' } : { start: undefined, end: 'right' },
  // A browser cuts nothing of a letter, and needs the edge for the "…" of a long text.
  overflow: undefined,
  hasPhoneCapitals: false,
  extend: () => {
    if (!deviceLocale.isRTL) return;
    const sheet = document.createElement('style');
    sheet.textContent = ':placeholder-shown{direction:rtl;unicode-bidi:normal}';
    document.head.append(sheet);
  },
};
