import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';
import { FontSize } from '../styles/FontSize';
import { Margin } from '../styles/Margin';
import { Padding } from '../styles/Padding';
import { RTLFontFamily } from '../styles/RTLFontFamily';

const button = {
  minHeight: 52,
  alignSelf: 'stretch',
  alignItems: 'center',
  justifyContent: 'center',
  marginTop: Margin.Medium,
  paddingVertical: 8,
  paddingHorizontal: 8,
  borderRadius: 10,
  backgroundColor: Colors.primary,
} as const;

const opacityButton = {
  ...button,
  marginTop: Margin.Small,
  backgroundColor: Colors.buttonTextColor,
} as const;

export const buttonStyles = StyleSheet.create({
  button,
  buttonText: {
    color: Colors.white,
    fontFamily: RTLFontFamily.Bold,
    fontSize: FontSize.Regular,
    letterSpacing: Padding.CharSpacing,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  disableButtonStyle: { opacity: 0.4 },
  noMargin: { margin: 0, marginTop: 0, marginBottom: 0, marginHorizontal: 0, marginVertical: 0 },
  doneButton: { minHeight: 48, marginBottom: Margin.XXLarge, marginHorizontal: 16 },
  doneButtonText: {
    color: Colors.white,
    fontFamily: RTLFontFamily.Bold,
    fontSize: FontSize.Large,
    lineHeight: 40,
    letterSpacing: 1,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  countryCodeDoneButton: { marginTop: 16, marginBottom: 16 },
  opacityButton,
  opacityButtonWithMarginPadding: { ...opacityButton, marginBottom: Margin.Small },
  cancelButton: { ...button, marginTop: 0, backgroundColor: Colors.white },
});
