import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';
import Pdf from 'react-native-pdf';

import type { PdfView as PlatformPdfView } from './pdfView.types';

const fitWidth = 0;
/** Always the same name: a document takes the place of the last one. */
const cacheFileName = 'shown.pdf';

/** What only the person may read doesn't stay on the phone when the view closes. */
const removeShownFile = (): void => {
  const { dirs, unlink } = ReactNativeBlobUtil.fs;
  unlink(`${dirs.CacheDir}/${cacheFileName}`).catch(() => undefined);
};

const renderWait = () => <ActivityIndicator size="large" />;

export const PdfView: PlatformPdfView = ({ url, headers, onPressLink }) => {
  const [unreadable, setUnreadable] = useState<string>();
  useEffect(() => removeShownFile, []);
  // A document that can't be read leaves the view empty.
  if (unreadable === url) return <View style={styles.fill} />;
  return (
    <Pdf
      source={{ uri: url, headers, cache: false, cacheFileName }}
      fitPolicy={fitWidth}
      spacing={0}
      // The headers may carry a person's token: only to a server that proves who it is.
      trustAllCerts={false}
      renderActivityIndicator={renderWait}
      style={styles.fill}
      onError={() => setUnreadable(url)}
      onPressLink={onPressLink}
    />
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
