/*
 * Styles a popup in two layers: a black backdrop at zIndex 102, and above it at 103 the content,
 * which stacks a title bar, a text box and a button. The backdrop's opacity would also fade
 * whatever is nested in it, so the content has its own layer. Two text boxes share one base:
 * `mainText` stops growing at two thirds of the window's height, `body` has no limit.
 */
import { StyleSheet } from 'react-native';

import { applicationInfo } from '../../platform/applicationInfo';
import { face, FontSize } from '../text/FontFamily';
import { Colors } from './Colors';
import { ScreenDimension } from './sizes';

/**
 * Measured once, when the module loads, so a later change of the window does not reach these
 * styles.
 */
const { ScreenHeight, ScreenWidth } = ScreenDimension;
/**
 * Both platforms end the content 66 above the bottom edge: iOS by 16 of offset and 50 of margin,
 * the others by 50 of margin and 16 of padding.
 */
const isIOS = applicationInfo.os === 'ios';

/**
 * Only the lower corners are round, since the title bar rounds the upper ones with the same radius
 * of 10.
 */
const text = {
  width: '100%',
  marginBottom: 12,
  padding: 24,
  borderBottomLeftRadius: 10,
  borderBottomRightRadius: 10,
  backgroundColor: '#FFF',
} as const;

/** A popup over the dimmed screen: title bar, text, button. */
export const detailsFullInfo = StyleSheet.create({
  background: {
    position: 'absolute',
    bottom: 0,
    width: ScreenWidth,
    height: ScreenHeight + 100,
    zIndex: 102,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000000',
    opacity: 0.4,
  },
  content: {
    position: 'absolute',
    bottom: isIOS ? 16 : 0,
    width: ScreenWidth,
    zIndex: 103,
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginBottom: 50,
    paddingHorizontal: 16,
    paddingVertical: isIOS ? 0 : 16,
  },
  title: {
    width: '100%',
    height: 44,
    justifyContent: 'center',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Colors.modalHeaderBackground,
  },
  titleText: {
    textAlign: 'center',
    textTransform: 'uppercase',
    color: Colors.headerTextColor,
    ...face.regular,
    fontSize: FontSize.Medium,
    fontWeight: 'bold',
    lineHeight: 23.5,
  },
  mainText: { ...text, maxHeight: ScreenHeight / 1.5 },
  body: { ...text, lineHeight: 24 },
  btn: {
    width: '100%',
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.modalCancel,
  },
  btnText: {
    textAlign: 'center',
    textTransform: 'uppercase',
    color: Colors.primary,
    ...face.regular,
    fontSize: FontSize.Medium,
    letterSpacing: 1.3,
  },
});
