import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/Padding';
import { RTLFontFamily } from '../../components/styles/RTLFontFamily';

/** The header of the inbox and the rows of its edit mode. */
export const alertListHeaderStyle = StyleSheet.create({
  item: {
    paddingBottom: 7, // on one line with the title
    textTransform: 'uppercase',
    color: Colors.white,
    fontFamily: RTLFontFamily.Bold,
    fontSize: 13,
    letterSpacing: 1,
  },
  left: { flexShrink: 1, paddingStart: Padding.Medium },
  checkboxRow: { paddingStart: 18, backgroundColor: '#F6FAFF' },
  checkboxText: { flex: 1 },
});
