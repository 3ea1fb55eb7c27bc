/*
 * Builds a filled button, its disabled form and its caption from the shared scales. The caption's
 * face follows the layout direction that RTLFontFamily found at load.
 */
import { StyleSheet } from 'react-native';

import { Colors } from './Colors';
import { FontSize } from './FontSize';
import { Height } from './Height';
import { Padding } from './Padding';
import { RTLFontFamily } from './RTLFontFamily';

/**
 * The disabled form spreads this and adds only opacity, which dims the caption along with the
 * fill.
 */
const defaultButton = {
  height: Height.Regular,
  alignSelf: 'stretch',
  alignItems: 'center',
  justifyContent: 'center',
  paddingVertical: Padding.Tiny,
  borderRadius: 2,
  backgroundColor: Colors.primary,
} as const;

/** The filled button of the check-in, incident and follow-up screens. */
export const defaultButtonStyle = StyleSheet.create({
  defaultButton,
  defaultDisableButton: { ...defaultButton, opacity: 0.6 },
  defaultButtonText: {
    color: Colors.white,
    fontFamily: RTLFontFamily.Bold,
    fontSize: FontSize.Regular,
    letterSpacing: Padding.CharSpacing,
    textTransform: 'uppercase',
  },
});
