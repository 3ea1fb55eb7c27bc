import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import type { PDFDocumentProxy } from '../browser/pdf';
import { openPdf } from '../browser/pdf';
import { PdfPage } from '../browser/PdfPage';
import type { PdfView as PlatformPdfView, PdfViewProps } from './PdfView.types';

const useDocument = ({ url, headers, onFail }: PdfViewProps): PDFDocumentProxy | undefined => {
  const [document, setDocument] = useState<PDFDocumentProxy>();
  const key = JSON.stringify(headers);
  useEffect(() => {
    let isCurrent = true;
    const opening = openPdf(url, key ? (JSON.parse(key) as Record<string, string>) : undefined);
    opening.then(
      (opened) => isCurrent && setDocument(opened),
      () => isCurrent && onFail(),
    );
    return () => {
      isCurrent = false;
      opening.then(
        (opened) => void opened.destroy(),
        () => undefined,
      );
    };
  }, [url, key, onFail]);
  return document;
};

export const PdfView: PlatformPdfView = (props) => {
  const document = useDocument(props);
  return (
    <View style={styles.view}>
      {document ? (
        <FlatList
          data={Array.from({ length: document.numPages }, (_, index) => index + 1)}
          keyExtractor={String}
          renderItem={({ item }) => (
            <PdfPage document={document} number={item} onPressLink={props.onPressLink} />
          )}
        />
      ) : (
        props.placeholder
      )}
    </View>
  );
};

const styles = StyleSheet.create({ view: { flex: 1 } });
