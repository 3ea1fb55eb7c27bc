import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';
import { FontFamily } from '../styles/FontFamily';
import { FontSize } from '../styles/FontSize';
import { Margin } from '../styles/Margin';
import { RTLFontFamily } from '../styles/RTLFontFamily';

export const turnOnLocationReminderStyle = StyleSheet.create({
  container: {
    flex: 1,
    justifyContent: 'space-between',
    paddingBottom: 25,
    backgroundColor: Colors.backgroundGray,
  },
  content: { alignItems: 'center', marginTop: 80 },
  title1: {
    marginTop: Margin.Large,
    color: Colors.buttonTextColor,
    fontFamily: FontFamily.LATO_REGULAR,
    fontSize: FontSize.XXLarge,
    textAlign: 'center',
  },
  title2: {
    marginTop: Margin.Small,
    marginHorizontal: Margin.Regular,
    color: Colors.blackBoldText,
    fontFamily: FontFamily.LATO_REGULAR,
    textAlign: 'center',
  },
  button: {
    marginTop: 15,
    marginBottom: 15,
    marginHorizontal: 15,
    padding: 15,
    paddingHorizontal: 15,
    borderRadius: 3,
    backgroundColor: Colors.defaultButtonColor,
  },
  text: { color: Colors.white, fontFamily: RTLFontFamily.Bold, fontSize: FontSize.Medium },
});
