import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { ScreenDimension } from '../../components/styles/sizes';

/** The list of sources inside its sheet. */
export const sourcesRI = StyleSheet.create({
  scrollView: { maxHeight: ScreenDimension.ScreenHeight / 1.5 },
  articleText: { marginVertical: 4 },
  separator: { width: '100%', height: 1, marginVertical: 8, backgroundColor: Colors.dividerGray },
});
