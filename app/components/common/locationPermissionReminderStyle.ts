import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';
import { FontFamily } from '../styles/FontFamily';
import { FontSize } from '../styles/FontSize';

const label = { fontFamily: FontFamily.LATO_BOLD, fontSize: FontSize.Medium, textAlign: 'center' } as const;

export const locationPermissionReminderStyle = StyleSheet.create({
  container: { flex: 1, justifyContent: 'space-between', backgroundColor: Colors.backgroundGray },
  content: { alignItems: 'center', marginTop: 101 },
  title: {
    marginTop: 20,
    color: Colors.buttonTextColor,
    fontFamily: FontFamily.LATO_REGULAR,
    fontSize: FontSize.XXLarge,
    textAlign: 'center',
  },
  message: {
    marginTop: 12,
    marginHorizontal: 16,
    color: Colors.blackBoldText,
    fontFamily: FontFamily.LATO_REGULAR,
    textAlign: 'center',
  },
  countryButton: {
    marginHorizontal: 16,
    padding: 12,
    borderWidth: 0.5,
    borderRadius: 4,
    borderColor: Colors.drawerIconColor,
    backgroundColor: Colors.white,
    boxShadow: `0px 2px 4px ${Colors.shadowColor}`,
  },
  countryText: { ...label, color: Colors.buttonTextColor },
  settingsButton: { margin: 16, padding: 16, borderRadius: 3, backgroundColor: Colors.buttonTextColor },
  settingsText: { ...label, color: Colors.white },
});
