import { Constants } from '../../core/config/Constants';
import { createObservable } from '../../core/utils/observable';

export interface Toast {
  type: 'success' | 'error';
  text1: string;
  visibilityTime: number;
}

const current = createObservable<Toast | undefined>(undefined);

/** The toast on screen. There is one at a time: a new one takes the place of the last. */
export const toasts = {
  current,
  show: (toast: Toast): void => current.set({ ...toast }),
  /** Does nothing when another toast has taken the place of this one. */
  hide: (toast: Toast): void => {
    if (toast === current.get()) current.set(undefined);
  },
};

/** Shows a short message above whatever is on screen. */
export const showToast = (
  type: Toast['type'],
  text: string,
  visibilityTime: number = Constants.VISIBILITY_TIME,
): void => toasts.show({ type, text1: text, visibilityTime });
