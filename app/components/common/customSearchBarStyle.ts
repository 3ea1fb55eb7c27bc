import { StyleSheet } from 'react-native';

import { applicationInfo } from '../../platform/applicationInfo';
import { Colors } from '../styles/Colors';
import { FontFamily } from '../styles/FontFamily';
import { FontSize } from '../styles/FontSize';
import { Padding } from '../styles/Padding';
import { inputBase } from './inputBase';

const isIos = applicationInfo.os === 'ios';
const text = {
  flex: 1,
  color: Colors.blackBoldText,
  fontFamily: FontFamily.LATO_REGULAR,
  fontSize: FontSize.Regular,
} as const;

export const customSearchBarStyle = StyleSheet.create({
  outer: { padding: Padding.XSmall },
  frame: { borderRadius: 8, borderWidth: 1 },
  lastInFrame: { paddingVertical: 0 },
  row: { flexDirection: 'row', alignItems: 'stretch' },
  button: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  icon: { width: 16, height: 16 },
  input: { ...text, minHeight: 42, paddingVertical: isIos ? 8 : 4, ...inputBase },
  tappable: { ...text, paddingVertical: 13 },
  dimmed: { opacity: 0.3 },
  line: { borderStartWidth: 1, marginStart: 3 },
  insetLine: { marginVertical: 8 },
  divider: { height: 1, backgroundColor: Colors.grayEntryBase },
});

/** The line before the first button is as high as the row only around an iOS text field. */
export const hasInsetLine = (isEditable: boolean): boolean => !(isIos && isEditable);
