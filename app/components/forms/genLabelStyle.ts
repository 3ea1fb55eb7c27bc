import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';
import { FontFamily } from '../styles/FontFamily';
import { FontSize } from '../styles/FontSize';
import { Padding } from '../styles/Padding';

export const genLabelStyle = StyleSheet.create({
  labelView: { flexDirection: 'row', paddingTop: Padding.XSmall },
  labelText: {
    color: Colors.labelBlackRegular,
    fontFamily: FontFamily.LATO_BOLD,
    fontSize: FontSize.Small,
  },
});
