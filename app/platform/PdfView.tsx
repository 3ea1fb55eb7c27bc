import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

import type { PdfView as PlatformPdfView } from './pdfView.types';

const fitWidth = 0;

export const PdfView: PlatformPdfView = ({ url, headers, onPressLink }) => (
  <Pdf
    source={{ uri: url, headers, cache: false }}
    fitPolicy={fitWidth}
    spacing={0}
    // The headers may carry a person's token: only to a server that proves who it is.
    trustAllCerts={false}
    style={styles.fill}
    onPressLink={onPressLink}
  />
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
