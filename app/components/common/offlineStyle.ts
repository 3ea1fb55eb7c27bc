import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';
import { FontFamily } from '../styles/FontFamily';
import { FontSize } from '../styles/FontSize';

const blue = '#3777BC';

export const offlineStyle = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: Colors.dashboardBackground,
  },
  title: {
    height: 48,
    color: '#111820',
    fontFamily: FontFamily.LATO_REGULAR,
    fontSize: 30,
    lineHeight: 36,
    textAlign: 'center',
  },
  picture: { marginTop: 36 },
  text: {
    marginTop: 36,
    color: '#565858',
    fontFamily: FontFamily.LATO_BOLD,
    fontSize: FontSize.Medium,
    lineHeight: 19,
    textAlign: 'center',
  },
  button: {
    alignSelf: 'center',
    maxWidth: '70%',
    minHeight: 39,
    marginTop: 37,
    padding: 12,
    borderRadius: 3,
    backgroundColor: Colors.white,
    boxShadow: `0px 2px 2px ${Colors.shadowColor}`,
  },
  buttonText: { color: blue, letterSpacing: 1.2, textAlign: 'center' },
  link: {
    marginTop: 35,
    color: blue,
    fontFamily: FontFamily.LATO_BOLD,
    fontSize: 13,
    lineHeight: 15,
    letterSpacing: 1,
  },
});
