import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';
import { FontFamily } from '../styles/FontFamily';

export const buttonGroupStyle = StyleSheet.create({
  buttonContainer: {
    width: '100%',
    minHeight: 50,
    marginVertical: 7,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: Colors.optionButtonShadow,
    backgroundColor: Colors.primary,
    boxShadow: `0px 2px 4px ${Colors.shadowColor}`,
  },
  textContainer: { flexGrow: 1, width: '100%' },
  textOption: {
    // No padding: the line after the last one would look out in it.
    marginVertical: 15,
    marginHorizontal: 5,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: Colors.responseText,
    fontFamily: FontFamily.LATO_REGULAR,
    fontSize: 15,
    letterSpacing: 1,
  },
});
