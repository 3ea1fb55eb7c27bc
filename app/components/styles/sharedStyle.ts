import { StyleSheet } from 'react-native';

import { Colors } from './Colors';
import { FontFamily } from './FontFamily';
import { FontSize } from './FontSize';

/** Lists and cards that have nothing to show. */
export const sharedStyle = StyleSheet.create({
  emptyListContainer: { flex: 1, marginBottom: 15 },
  emptyStateIntelCardContainer: { marginBottom: 16 },
  emptyStateCardContainer: {
    marginHorizontal: 16,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: Colors.white,
  },
  emptyStateText: {
    marginTop: 40,
    textAlign: 'center',
    color: Colors.blackBoldText,
    fontFamily: FontFamily.LATO_BOLD,
    fontSize: FontSize.XLarge,
    letterSpacing: 1,
    lineHeight: 15,
  },
});
