import { StyleSheet } from 'react-native';

import { applicationInfo } from '../../platform/applicationInfo';
import { Colors } from '../styles/Colors';
import { FontFamily } from '../styles/FontFamily';
import { FontSize } from '../styles/FontSize';

/** The bar at the top of the sign-in screens. */
export const loginHeaderStyle = StyleSheet.create({
  loginHeader: {
    position: 'absolute',
    top: applicationInfo.os === 'ios' ? 10 : 20,
    left: 16,
    right: 16,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  langPickerText: {
    marginEnd: 5,
    color: Colors.primary,
    fontFamily: FontFamily.LATO_REGULAR,
    fontSize: FontSize.Regular,
  },
  iconBlueColor: { alignSelf: 'center', color: Colors.primary },
});
