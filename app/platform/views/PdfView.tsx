import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';
import Pdf from 'react-native-pdf';

import { shownDocument } from '../storage/openFolder';
import type { PdfView as PlatformPdfView } from './PdfView.types';

const fitWidth = 0;

/** What only the person may read doesn't stay on the phone when the view closes. */
const removeShownFile = (): void => {
  const { dirs, unlink } = ReactNativeBlobUtil.fs;
  unlink(`${dirs.CacheDir}/${shownDocument}`).catch(() => undefined);
};

export const PdfView: PlatformPdfView = ({ url, headers, placeholder, onPressLink, onFail }) => {
  useEffect(() => removeShownFile, []);
  return (
    <Pdf
      source={{ uri: url, headers, cache: false, cacheFileName: shownDocument }}
      fitPolicy={fitWidth}
      spacing={0}
      // The headers may carry a person's token: only to a server that proves who it is.
      trustAllCerts={false}
      renderActivityIndicator={() => placeholder}
      style={styles.fill}
      onError={onFail}
      onPressLink={onPressLink}
    />
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
