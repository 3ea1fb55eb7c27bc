import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';
import { FontSize } from '../styles/FontSize';
import { RTLFontFamily } from '../styles/RTLFontFamily';

export const rowHeight = 35;
const windowHeight = 170;
const margin = (windowHeight - rowHeight) / 2;

export const wheelPickerStyle = StyleSheet.create({
  window: { height: windowHeight, justifyContent: 'center' },
  list: { height: windowHeight },
  /** Room for the first and the last row to reach the middle. */
  rows: { paddingVertical: margin },
  row: { height: rowHeight, justifyContent: 'center', paddingHorizontal: 20 },
  text: { color: '#9D9D9D', fontFamily: RTLFontFamily.Regular, fontSize: FontSize.XXLarge },
  selectedText: { color: Colors.black },
  band: {
    position: 'absolute',
    top: margin,
    left: 0,
    right: 0,
    height: rowHeight,
    overflow: 'hidden',
    pointerEvents: 'none',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderRadius: 10,
    borderColor: Colors.white,
    backgroundColor: Colors.lightGrayBackgroundPicker,
  },
  /** As far up as the band's border has pushed it down. */
  bandRows: { marginTop: -1 },
});
