import { Constants } from '../../core/config/Constants';
import { type Toast, toasts } from './toasts';

/** Shows a short message above whatever is on screen. */
export const showToast = (
  type: Toast['type'],
  text: string,
  visibilityTime: number = Constants.VISIBILITY_TIME,
): void => toasts.show({ type, text1: text, visibilityTime });
