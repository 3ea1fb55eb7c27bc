import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { FontSize } from '../../components/styles/FontSize';
import { Padding } from '../../components/styles/Padding';
import { RTLFontFamily } from '../../components/styles/RTLFontFamily';

/** The files of an alert, one row each. */
export const alertAttachmentStyle = StyleSheet.create({
  file: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Padding.Small,
    marginTop: Padding.Small,
    paddingHorizontal: 14,
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: Colors.buttonTextColor,
  },
  fileIcon: { width: 18, height: 20 },
  fileName: {
    flex: 1,
    color: Colors.buttonTextColor,
    fontFamily: RTLFontFamily.Bold,
    fontSize: FontSize.Regular,
  },
});
