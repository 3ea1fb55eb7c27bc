import { isIphoneX } from '../common/isIphoneX';
import { ScreenDimension } from './ScreenDimension';

/** How far below its place a sheet starts to fly up. */
export const POPUP_HEIGHT = ScreenDimension.ScreenHeight - (isIphoneX() ? 100 : 110);
