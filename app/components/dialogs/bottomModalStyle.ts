import { StyleSheet } from 'react-native';

import { deviceLocale } from '../../platform/deviceLocale';
import { noOutline } from '../common/noOutline';
import { Colors } from '../styles/Colors';
import { RTLFontFamily } from '../styles/RTLFontFamily';

export const bottomModalStyle = StyleSheet.create({
  fill: { flex: 1, ...noOutline },
  backdrop: { backgroundColor: 'rgba(0,0,0,0.7)' },
  frame: {
    flex: 1,
    width: '92%',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 20,
    pointerEvents: 'box-none',
  },
  card: { width: '100%', borderRadius: 10 },
  button: {
    width: '100%',
    height: 50,
    padding: 10,
    marginTop: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.modalCancel,
  },
  buttonText: {
    textAlign: 'center',
    color: Colors.primary,
    fontFamily: RTLFontFamily.Regular,
    fontSize: 18,
    letterSpacing: deviceLocale.isRTL ? 0 : 1.3,
  },
});
