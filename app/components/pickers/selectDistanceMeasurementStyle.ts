import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';
import { face, FontSize } from '../text/FontFamily';

const regular = {
  ...face.regular,
  fontSize: FontSize.Medium,
  textAlign: 'center',
} as const;
const bold = { ...regular, ...face.bold, textTransform: 'uppercase' } as const;

/** The texts of pickers and filter sheets. */
export const selectDistanceMeasurementStyle = StyleSheet.create({
  text: { ...regular, color: Colors.blackBoldText },
  upperCaseText: { ...regular, color: Colors.headerTextColor, textTransform: 'uppercase' },
  white: { ...bold, color: Colors.white },
  defaultButtonText: { ...bold, color: Colors.buttonTextColor },
});
