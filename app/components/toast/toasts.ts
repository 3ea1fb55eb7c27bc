import { Constants } from '../../core/config/Constants';

export interface Toast {
  type: 'success' | 'error';
  text1: string;
  visibilityTime: number;
}

let current: Toast | undefined;
const listeners = new Set<() => void>();

const set = (toast: Toast | undefined): void => {
  current = toast;
  listeners.forEach((listener) => listener());
};

/** The toast on screen. There is one at a time: a new one takes the place of the last. */
export const toasts = {
  show: (toast: Toast): void => set({ ...toast }),
  /** Does nothing when another toast has taken the place of this one. */
  hide: (toast: Toast): void => {
    if (toast === current) set(undefined);
  },
  current: (): Toast | undefined => current,
  subscribe: (listener: () => void): (() => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

/** Shows a short message above whatever is on screen. */
export const showToast = (
  type: Toast['type'],
  text: string,
  visibilityTime: number = Constants.VISIBILITY_TIME,
): void => toasts.show({ type, text1: text, visibilityTime });
