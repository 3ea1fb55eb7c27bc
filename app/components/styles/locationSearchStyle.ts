/*
 * Styles a search sheet, its rows and its empty states. The sheet is as high as `FILTER_HEIGHT`: a
 * window of 800 on Android gives 730, an iPhone of 812 gives 712. Inside, the results take either
 * 87% of the height or 0%, so swapping `searchResultsContainer` for `closeResultsContainer` folds
 * them away without another layout. Rows build on three shared bases for icon, caption and result.
 */
import { StyleSheet } from 'react-native';

import { face, FontSize } from '../text/FontFamily';
import { Colors } from './Colors';
import { FILTER_HEIGHT } from './sizes';

/**
 * Has no fill: recent places and points on the map differ only in the colour added to it.
 * `marginEnd` keeps the gap between icon and text in both layout directions.
 */
const icon = {
  width: 34,
  height: 34,
  alignItems: 'center',
  justifyContent: 'center',
  marginEnd: 16,
  borderRadius: 12,
} as const;

/**
 * The line height of 15 is just above the font size of 14, so a larger font needs a larger line
 * height as well. Section headers and empty states add only their alignment and padding.
 */
const caption = {
  color: Colors.navBarTitle,
  ...face.bold,
  fontSize: FontSize.Regular,
  letterSpacing: 1,
  lineHeight: 15,
} as const;

/**
 * Bold is the regular family at weight 700, so `searchResultsMultiText` becomes regular by
 * spreading `face.regular` after this one; in the reverse order it would stay bold. No colour is
 * set, which leaves the highlighted variant only that to add.
 */
const result = { ...face.bold, fontSize: FontSize.Medium } as const;

/** The lists that a person searches: in fields that fly up, and for a place on the map. */
export const locationSearchStyle = StyleSheet.create({
  customModal: { justifyContent: 'flex-end', margin: 0, padding: 0 },
  androidKeyboardPadding: { position: 'absolute', width: '100%', paddingTop: '17%' },
  container: { width: '100%', height: FILTER_HEIGHT },
  separator: { width: '100%', height: 0.5, backgroundColor: Colors.dividerGray },
  contentContainer: {
    flex: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: Colors.white,
  },
  rowContainer: {
    flex: 1,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 16,
    paddingHorizontal: 12,
  },
  sectionHeaderText: { ...caption, alignSelf: 'flex-start', padding: 18, paddingTop: 22 },
  searchBarContainer: { paddingTop: 6, paddingHorizontal: 8 },
  sectionListFooter: { height: 50 },
  flatListFooter: { height: 400 },
  recentIconContainer: { ...icon, backgroundColor: Colors.eventBullet },
  poiIconContainer: { ...icon, backgroundColor: Colors.primary },
  rowHeaderText: { ...result, flex: 1, marginBottom: 1, fontSize: 15 },
  addressText: { flex: 1, ...face.regular, fontSize: 13 },
  severityText: { color: Colors.white, ...face.bold, fontSize: 10 },
  severityContainer: {
    flex: 0.3,
    height: 23,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 2,
    marginStart: 12,
    borderRadius: 12,
  },
  poiRowContainer: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  recentTextContainer: { flex: 1, paddingEnd: 12 },
  searchResultsContainer: { height: '87%' },
  closeResultsContainer: { height: '0%' },
  searchResultsRow: {
    flex: 1,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    padding: 12,
  },
  searchResultsCol: { flex: 1, width: '100%', alignItems: 'flex-start', padding: 12 },
  searchResultsText: result,
  highlightedSearchResultsText: { ...result, color: Colors.primary },
  capitalizeText: { textTransform: 'capitalize' },
  emptyListContainer: { flex: 1, paddingTop: '5%', paddingBottom: '12%' },
  emptyStateText: { ...caption, textAlign: 'center' },
  noResultsFound: { paddingTop: '20%' },
  searchResultsMultiText: { ...result, ...face.regular, fontSize: FontSize.Regular },
});
