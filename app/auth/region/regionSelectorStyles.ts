/*
 * Lays out the region selector as a light band of text with a white card drawn partly over its
 * lower edge.
 */
import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { FontFamily } from '../../components/styles/FontFamily';
import { FontSize } from '../../components/styles/FontSize';
import { Margin } from '../../components/styles/Margin';
import { RTLFontFamily } from '../../components/styles/RTLFontFamily';

/**
 * Serves twice: as the ground behind the text and as the colour of the heading's letters.
 */
const band = '#F0F0F0';

/**
 * The 40 of the band's bottom padding is taken off the card's top margin again, so a card that
 * follows the band begins `Margin.XLarge` below the text; change both numbers together. The
 * heading repeats the card's radius of 10 because it has a background of its own, whose square
 * corners would otherwise cover the card's round ones.
 */
export const regionSelectorStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  content: { flexGrow: 1 },
  /** The light ground behind the text; the card lies half on it. */
  band: { paddingTop: Margin.XLarge, paddingBottom: 40, backgroundColor: band },
  text: {
    marginHorizontal: 32,
    textAlign: 'center',
    color: Colors.labelBlackRegular,
    fontFamily: FontFamily.LATO_REGULAR,
    fontSize: FontSize.Medium,
    lineHeight: 22,
  },
  card: {
    marginTop: Margin.XLarge - 40,
    marginHorizontal: 16,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 5px 8px rgba(0,0,0,0.2)',
  },
  heading: {
    height: 43,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Colors.modalHeaderBackground,
  },
  headingText: {
    color: band,
    fontFamily: RTLFontFamily.Bold,
    fontSize: FontSize.Regular,
    letterSpacing: 1,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: Margin.Regular, height: 48, padding: 12 },
  rowText: { color: Colors.blackBoldText, fontFamily: RTLFontFamily.Bold, fontSize: FontSize.Regular },
  next: { flexGrow: 1, marginHorizontal: 16, marginTop: Margin.Tiny },
});
