import { StyleSheet } from 'react-native';

import { applicationInfo } from '../../platform/applicationInfo';

export const SOS_BANNER_HEIGHT = 48;
/** What the status bar takes on an iPhone. */
export const IOS_PADDING_TOP = 40;

const allowance = applicationInfo.os === 'ios' ? IOS_PADDING_TOP : 0;

export const navigationWrapper = StyleSheet.create({
  wrapper: { flex: 1 },
  /** Below the banner of a running emergency timer. */
  sosTimerBanner: { marginTop: SOS_BANNER_HEIGHT + allowance },
});
