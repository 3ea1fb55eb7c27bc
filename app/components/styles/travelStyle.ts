import { StyleSheet } from 'react-native';

import { Colors } from './Colors';
import { FontFamily } from './FontFamily';
import { FontSize } from './FontSize';

/** The sheets that fly up from the bottom, in forms and on the travel screens. */
export const travelStyle = StyleSheet.create({
  customModal: { justifyContent: 'flex-end', margin: 0, padding: 0 },
  containerPopup: { width: '100%', height: '45%' },
  contentContainer: {
    flex: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: Colors.white,
  },
  flyUpHeader: { flexDirection: 'row', padding: 15 },
  flyUpHeaderTitle: {
    color: Colors.navBarTitle,
    fontFamily: FontFamily.LATO_BOLD,
    fontSize: FontSize.Medium,
  },
  dateBox: { flex: 1 },
  flyUpCancelButton: {
    color: Colors.buttonTextColor,
    fontFamily: FontFamily.LATO_BOLD,
    fontSize: FontSize.Small,
  },
  flyUpHeaderDivider: { width: '100%', height: 1, backgroundColor: Colors.indicatorColor, opacity: 0.2 },
  commonFlyUpBody: { flex: 1 },
});
