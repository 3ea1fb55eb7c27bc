import { Dimensions } from 'react-native';

import { applicationInfo } from '../../platform/device/applicationInfo';

export const Height = {
  AlertItem: 35,
  SentrelIncidentItem: 60,
  HeaderContainer: 50,
  TabBar: 55,
  /** How far the home button stands out above the tab bar: what scrolls ends that much higher. */
  RaisedHome: 29,
  Regular: 48,
  Large: 60,
  flyUpHeight: '90%',
} as const;

export const Margin = {
  Tiny: 8,
  Small: 10,
  Regular: 12,
  Medium: 16,
  Large: 20,
  XLarge: 24,
  XXLarge: 30,
} as const;

/** Inner spacing. Not the same scale as Margin. */
export const Padding = {
  CharSpacing: 0.44,
  Tiny: 5,
  XSmall: 8,
  Small: 10,
  Regular: 12,
  Medium: 16,
  Large: 20,
  XLarge: 24,
} as const;

/** A header is as high as an icon of 24 points with its distances, also where only words stand in it. */
export const headerHeight = 24 + 2 * Padding.Medium;

/** What scrolls above the tab bar ends with so much space, clear of the raised home button. */
export const spaceBelowPage = Height.RaisedHome + Padding.XLarge;

const { height, width } = Dimensions.get('window');

/** The window as it was at the start. */
export const ScreenDimension = { ScreenHeight: height, ScreenWidth: width } as const;

/** How much of a long list is drawn first, and then at a time. */
export const ListItemsRenderring = { InitialNumberToLoad: 50, MaxToRendere: 30 } as const;

interface WindowSize {
  width: number;
  height: number;
}

export const isIPhoneXSize = ({ width, height }: WindowSize): boolean => height === 812 || width === 812;
export const isIPhoneXrSize = ({ width, height }: WindowSize): boolean => height === 896 || width === 896;

/** Whether the phone is an iPhone with a notch. */
const isIphoneX = (): boolean => {
  const size = { width: ScreenDimension.ScreenWidth, height: ScreenDimension.ScreenHeight };
  return applicationInfo.os === 'ios' && (isIPhoneXSize(size) || isIPhoneXrSize(size));
};

/** The height of the sheets for filters and places, and how far they start below their place. */
export const FILTER_HEIGHT = ScreenDimension.ScreenHeight - (isIphoneX() ? 100 : 70);

/** How far below its place a sheet starts to fly up. */
export const POPUP_HEIGHT = ScreenDimension.ScreenHeight - (isIphoneX() ? 100 : 110);
