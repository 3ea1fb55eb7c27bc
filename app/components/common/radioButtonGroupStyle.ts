import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';
import { FontFamily } from '../styles/FontFamily';
import { FontSize } from '../styles/FontSize';

const buttonContainer = {
  flexDirection: 'row',
  alignItems: 'center',
  maxWidth: '98%',
  marginBottom: 15.5,
  borderWidth: 1,
  borderRadius: 4,
  borderColor: Colors.optionButtonShadow,
  backgroundColor: Colors.white,
  boxShadow: `2px 2px 3px ${Colors.optionButtonShadow}`,
} as const;

const circle = { width: 20, height: 20, borderRadius: 10, marginHorizontal: 16 } as const;

export const radioButtonGroupStyle = StyleSheet.create({
  buttonContainer,
  selectedButtonContainer: { ...buttonContainer, borderColor: Colors.primary },
  circle: { ...circle, borderWidth: 1, borderColor: Colors.grayEntryBase },
  circleAfterChecked: {
    ...circle,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 0.5,
    borderColor: Colors.primary,
    backgroundColor: Colors.primary,
  },
  checkedCircle: { width: 7, height: 7, borderRadius: 3.5, backgroundColor: Colors.white },
  textOption: {
    flexShrink: 1,
    // Lets a word break that is longer than the row.
    minWidth: 0,
    marginVertical: 22.5,
    marginEnd: 60,
    color: Colors.primary,
    fontFamily: FontFamily.LATO_REGULAR,
    fontSize: FontSize.Medium,
    fontWeight: 'bold',
    lineHeight: 24,
    letterSpacing: 1,
  },
});
