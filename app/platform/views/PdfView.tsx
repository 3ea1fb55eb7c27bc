import { File } from 'expo-file-system';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';
import Pdf from 'react-native-pdf';

import { openFolder } from '../storage/openFolder';
import type { PdfView as PlatformPdfView, PdfViewProps } from './PdfView.types';

const fitWidth = 0;

let count = 0;

/**
 * The document on the phone, as soon as it is there. What only the person may read goes with the view, however much of it
 * has come: the view would fetch it itself, but on after its end, and into the file of the next one.
 */
const useLocalDocument = ({ url, headers, onFail }: PdfViewProps): string | undefined => {
  const [uri, setUri] = useState<string>();
  const key = JSON.stringify(headers);
  useEffect(() => {
    count += 1;
    const file = new File(openFolder(), `document-${count}.pdf`);
    const download = ReactNativeBlobUtil.config({ path: file.uri.replace('file://', '') }).fetch(
      'GET',
      url,
      key ? (JSON.parse(key) as Record<string, string>) : undefined,
    );
    let isOpen = true;
    const show = (status: number): void => (status < 300 ? setUri(file.uri) : onFail());
    download.then(
      (reply) => isOpen && show(reply.info().status),
      () => isOpen && onFail(),
    );
    return () => {
      isOpen = false;
      void download.cancel();
      if (file.exists) file.delete();
    };
  }, [url, key, onFail]);
  return uri;
};

export const PdfView: PlatformPdfView = (props) => {
  const uri = useLocalDocument(props);
  if (!uri) return props.placeholder;
  return (
    <Pdf
      source={{ uri }}
      fitPolicy={fitWidth}
      spacing={0}
      renderActivityIndicator={() => props.placeholder}
      style={styles.fill}
      onError={props.onFail}
      onPressLink={props.onPressLink}
    />
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
