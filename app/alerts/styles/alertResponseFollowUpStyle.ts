/*
 * Styles for the follow-up question: its text, the free-form entry with a counter, the time row
 * and the phone entry. Two shared bases, `text` and `input`, are spread into the single styles.
 */
import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { FontSize } from '../../components/styles/FontSize';
import { Margin } from '../../components/styles/Margin';
import { Padding } from '../../components/styles/Padding';
import { RTLFontFamily } from '../../components/styles/RTLFontFamily';

/**
 * The base of all writing here. It is spread first, so that later keys win: `question` keeps the
 * colour but sets its own font and size, while `time` takes it unchanged.
 */
const text = {
  color: Colors.blackBoldText,
  fontFamily: RTLFontFamily.Regular,
  fontSize: FontSize.Medium,
} as const;
/**
 * Builds on `text`, so a change there reaches the entries too. The free-form entry and the phone
 * entry differ in height, 70 and 48, and the taller one starts its text at the top.
 */
const input = {
  ...text,
  padding: Padding.Small,
  borderWidth: 1,
  borderRadius: 3,
  borderColor: Colors.followUpInputBorderColor,
} as const;

/** A question to an answer, on a screen of its own. */
export const alertResponseFollowUpStyle = StyleSheet.create({
  screen: { flex: 1, padding: Margin.Medium, backgroundColor: Colors.white },
  /** Ends above the home tab, which rises out of the tab bar. */
  page: { paddingBottom: Padding.XLarge },
  hidden: { display: 'none' },
  question: {
    ...text,
    marginBottom: Margin.Medium,
    textAlign: 'center',
    fontFamily: RTLFontFamily.Bold,
    fontSize: FontSize.XLarge,
  },
  freeFormInput: { ...input, height: 70, textAlignVertical: 'top' },
  counter: {
    ...text,
    alignSelf: 'flex-end',
    marginTop: 4,
    color: Colors.entryPlaceHolder,
    fontSize: FontSize.Small,
  },
  counted: { color: Colors.primary },
  timeRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: Padding.Regular,
    borderBottomWidth: 1,
    borderBottomColor: Colors.dividerGray,
  },
  time: text,
  phoneInput: { ...input, height: 48 },
});
