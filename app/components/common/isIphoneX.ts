import { applicationInfo } from '../../platform/applicationInfo';
import { ScreenDimension } from '../styles/ScreenDimension';

interface WindowSize {
  width: number;
  height: number;
}

export const isIPhoneXSize = ({ width, height }: WindowSize): boolean => height === 812 || width === 812;
export const isIPhoneXrSize = ({ width, height }: WindowSize): boolean => height === 896 || width === 896;

/** Whether the phone is an iPhone with a notch. */
export const isIphoneX = (): boolean => {
  const size = { width: ScreenDimension.ScreenWidth, height: ScreenDimension.ScreenHeight };
  return applicationInfo.os === 'ios' && (isIPhoneXSize(size) || isIPhoneXrSize(size));
};
