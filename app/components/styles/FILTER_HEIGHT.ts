import { isIphoneX } from '../common/isIphoneX';
import { ScreenDimension } from './ScreenDimension';

/** The height of the sheets for filters and places, and how far they start below their place. */
export const FILTER_HEIGHT = ScreenDimension.ScreenHeight - (isIphoneX() ? 100 : 70);
