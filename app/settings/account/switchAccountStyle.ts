/*
 * Holds the styles for the list of accounts, its heading and its button, built on the shared
 * colours and fonts.
 */
import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { FontSize } from '../../components/styles/FontSize';
import { RTLFontFamily } from '../../components/styles/RTLFontFamily';

/**
 * Kept apart so that disabledButton can spread it: both have the margins 24 and 16, and only the
 * opacity differs.
 */
const button = { marginTop: 24, marginHorizontal: 16 };

export const switchAccountStyle = StyleSheet.create({
  sectionHeader: {
    height: 48,
    paddingHorizontal: 16,
    color: Colors.blackBoldText,
    fontFamily: RTLFontFamily.Bold,
    fontSize: FontSize.Regular,
    lineHeight: 48,
  },
  list: { flexGrow: 0 },
  line: { height: 1, backgroundColor: Colors.dividerGray },
  row: { backgroundColor: Colors.white },
  button,
  disabledButton: { ...button, opacity: 0.4 },
});
