import { StyleSheet, View } from 'react-native';
import Pdf from 'react-native-pdf';

import type { PdfView as PlatformPdfView } from './pdfView.types';

const fitWidth = 0;

export const PdfView: PlatformPdfView = ({ testID, url, headers, style, onPressLink }) => (
  <View testID={testID} style={[styles.fill, style]}>
    <Pdf
      source={{ uri: url, headers, cache: false }}
      fitPolicy={fitWidth}
      spacing={0}
      style={styles.fill}
      onPressLink={onPressLink}
    />
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
