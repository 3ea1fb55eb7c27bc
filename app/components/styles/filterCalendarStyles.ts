/*
 * Styles a calendar sheet from header to footer, with small shared bases that the entries spread
 * and then vary. The heights depend on each other: the header starts at 10 and its rows of 48 and
 * 60 end at 118, while the list starts at 100, after 30 of padding and 70 of margin. Whoever
 * changes one of these must also adapt the list's `paddingTop` of 18, or the header covers its
 * first lines. A day is a square of 34 with radius 17, hence a circle; the styles for today and
 * chosen days go after it in a style array, where later entries win.
 */
import { StyleSheet } from 'react-native';

import { applicationInfo } from '../../platform/applicationInfo';
import { deviceLocale } from '../../platform/deviceLocale';
import { face, FontSize } from '../text/FontFamily';
import { Colors } from './Colors';

/**
 * Decides two distances: the space below the date text, 10 against 15, and below the footer's
 * buttons, 26 against 16.
 */
const isIOS = applicationInfo.os === 'ios';

/**
 * Leaves out the width: `headerButton` adds a flex of 5, while `headerClearButton` stays as wide
 * as its words.
 */
const headerCaption = {
  color: Colors.white,
  ...face.bold,
  fontSize: FontSize.Small,
} as const;

/**
 * Variants set their own value after the spread, else the shared one would win: the long one drops
 * from 30 to 24, the invalid one only turns red.
 */
const dateText = {
  flex: 1,
  paddingStart: 6,
  paddingBottom: isIOS ? 10 : 15,
  color: Colors.white,
  ...face.regular,
  fontSize: 30,
} as const;

/**
 * Width and fill come from each button. In a footer 360 wide, padding and margin leave 304 for a
 * split of 1 to 2; the close button's third, about 101, is below its minimum, so it gets 124 and
 * the finish button 180.
 */
const footerButton = {
  height: 48,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 10,
  boxShadow: `0px 2px 4px ${Colors.shadowColor}`,
} as const;

/**
 * White is for the filled finish button. `bottomTextCancel` has to override it, or its words would
 * vanish on the white close button.
 */
const footerCaption = {
  textAlign: 'center',
  color: Colors.white,
  ...face.bold,
  fontSize: FontSize.Medium,
  letterSpacing: deviceLocale.isRTL ? 1 : 1.3,
} as const;

/** The calendars that slide up from the bottom: one day in forms, a range in the filter of trips. */
export const filterCalendarStyles = StyleSheet.create({
  /** The letters of the weekdays. */
  calendarTheme: {
    color: Colors.blackBoldText,
    ...face.bold,
    fontSize: FontSize.Small,
    fontWeight: 'bold',
  },
  modalContainer: { justifyContent: 'flex-end', margin: 0 },
  // The footer's round corners lie on the list.
  buttonContainer: { width: '100%', height: '80%', marginBottom: -10, paddingTop: 30 },
  filterHeaderContainer: { position: 'absolute', top: 10, width: '100%', zIndex: 1 },
  // The header reaches 18 into the list.
  calendarListStyle: { marginTop: 70, paddingTop: 18, backgroundColor: Colors.white },
  headerRound: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: Colors.modalHeaderBackground,
  },
  headerButton: { ...headerCaption, flex: 5 },
  headerClearButton: { ...headerCaption, paddingStart: 10 },
  headerDateContainer: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    backgroundColor: Colors.modalHeaderBackground,
  },
  pickDateTextInput: dateText,
  pickDateTextInputLong: { ...dateText, fontSize: FontSize.XXLarge },
  invalidPickDateTextInput: { ...dateText, color: Colors.red },
  editIconContainer: { flex: 0.1, alignItems: 'flex-end', paddingEnd: 8, paddingBottom: 8 },
  footerContainer: {
    flexDirection: 'row',
    paddingTop: 12,
    paddingHorizontal: 24,
    paddingBottom: isIOS ? 26 : 16,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px -2px 5px rgba(0,0,0,0.2)',
  },
  // Wide enough for the longest translation on a small phone.
  footerCloseButton: { ...footerButton, flex: 1, minWidth: 124, marginEnd: 8, backgroundColor: Colors.white },
  bottomTextCancel: { ...footerCaption, color: Colors.primary },
  footerFinishButton: { ...footerButton, flex: 2, backgroundColor: Colors.defaultButtonColor },
  bottomTextFinish: footerCaption,
  footerFinishButtonDisabled: { ...footerButton, flex: 2, backgroundColor: Colors.gray },
  bottomTextFinishDisabled: { ...footerCaption, opacity: 0.5 },
  filterCustomDayContainer: { width: '100%', alignItems: 'center', overflow: 'hidden' },
  filterCustomDayTextContainer: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: '#F0F0F0',
  },
  filterCustomDayToday: { borderWidth: 1, borderColor: Colors.blackBoldText },
  filterCustomDaysActiveBackground: { backgroundColor: Colors.primary },
  filterCustomDaysText: {
    color: Colors.blackBoldText,
    ...face.regular,
    fontSize: FontSize.Medium,
    fontWeight: '500',
  },
  filterCustomDaysSelectedText: { color: Colors.white },
});
