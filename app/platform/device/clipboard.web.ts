import { recordEvent } from '../browser/phoneEvents';
import type { Clipboard } from './clipboard.types';

export const clipboard: Clipboard = {
  setText: (text) => {
    recordEvent('copy', text);
    return navigator.clipboard.writeText(text);
  },
};
