import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';
import { FontFamily } from '../styles/FontFamily';
import { FontSize } from '../styles/FontSize';

const container = { width: 359, maxWidth: '100%', borderRadius: 10 } as const;
const strip = {
  position: 'absolute',
  top: 0,
  bottom: 0,
  start: 0,
  width: 48,
  alignItems: 'center',
  justifyContent: 'center',
  borderStartStartRadius: 10,
  borderEndStartRadius: 10,
} as const;
const text = {
  marginStart: 64,
  marginEnd: 12,
  marginVertical: 12,
  fontFamily: FontFamily.LATO_REGULAR,
  fontSize: FontSize.Medium,
  lineHeight: 24,
  letterSpacing: 0,
} as const;
const picture = { width: 20, height: 20, marginBottom: 5 } as const;

export const toastMessageStyle = StyleSheet.create({
  successToastContainerColor: { ...container, backgroundColor: Colors.lightGreen },
  successTextStyle: { ...text, color: Colors.passwordValid },
  successTickBackgroundColor: { ...strip, backgroundColor: Colors.greenShade },
  rightCheckStyle: picture,
  errorContainer: { ...container, backgroundColor: Colors.redShadow },
  errorTextStyle: { ...text, color: Colors.entryError },
  errorSVGContainer: { ...strip, backgroundColor: Colors.lightRed },
  errorStyle: picture,
});
