import { StyleSheet } from 'react-native';

import { face, FontSize } from '../text/FontFamily';
import { Colors } from './Colors';
import { ScreenDimension } from './sizes';

/** The list of sources inside a popup of `detailsFullInfo`. */
export const sourcesRI = StyleSheet.create({
  scrollView: {
    width: '100%',
    height: ScreenDimension.ScreenHeight / 1.5,
    marginBottom: 12,
    padding: 12,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: '#FFF',
  },
  title: { ...face.bold, fontSize: FontSize.Medium },
  articleContainer: {},
  articleText: { ...face.regular, marginVertical: 4, color: Colors.standardLink, fontSize: FontSize.Regular },
  separator: { width: '100%', height: 1, marginVertical: 8, backgroundColor: Colors.dividerGray },
});
