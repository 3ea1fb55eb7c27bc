/*
 * Pins a banner across the top of the window, over the page. On iOS its row starts below 40 of
 * padding and is at least 48 high, so it ends at 88 or lower; `navigationWrapper` moves the page
 * down by the same sum.
 */
import { StyleSheet } from 'react-native';

import { applicationInfo } from '../../platform/applicationInfo';
import { face } from '../text/FontFamily';
import { Colors } from './Colors';
import { IOS_PADDING_TOP, SOS_BANNER_HEIGHT } from './navigationWrapper';
import { ScreenDimension } from './sizes';

/**
 * Sets no width, so each side is as wide as its icon.
 */
const icon = { height: '100%', alignItems: 'center', justifyContent: 'center' } as const;

export const sosBannerStyle = StyleSheet.create({
  wrapper: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: ScreenDimension.ScreenWidth,
    height: SOS_BANNER_HEIGHT,
    zIndex: 100,
    paddingTop: applicationInfo.os === 'ios' ? IOS_PADDING_TOP : 0,
  },
  offlineContainer: {
    minHeight: SOS_BANNER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingBottom: 10,
    paddingHorizontal: 16,
    backgroundColor: Colors.offlineBannerBackground,
  },
  textContainer: { color: Colors.white, ...face.regular, fontSize: 17 },
  iconContainerLeft: icon,
  iconContainerRight: icon,
});
