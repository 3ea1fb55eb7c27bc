import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import type { PDFDocumentProxy } from './browser/pdf';
import { openPdf } from './browser/pdf';
import { PdfPage } from './browser/PdfPage';
import type { PdfView as PlatformPdfView } from './pdfView.types';

const useDocument = (url: string, headers?: Record<string, string>): PDFDocumentProxy | undefined => {
  const [document, setDocument] = useState<PDFDocumentProxy>();
  const key = JSON.stringify(headers);
  useEffect(() => {
    let isCurrent = true;
    const opening = openPdf(url, key ? (JSON.parse(key) as Record<string, string>) : undefined);
    // A document that can't be read leaves the view empty.
    opening.then(
      (opened) => isCurrent && setDocument(opened),
      () => undefined,
    );
    return () => {
      isCurrent = false;
      opening.then(
        (opened) => void opened.destroy(),
        () => undefined,
      );
    };
  }, [url, key]);
  return document;
};

export const PdfView: PlatformPdfView = ({ url, headers, onPressLink }) => {
  const document = useDocument(url, headers);
  return (
    <View style={styles.view}>
      {document && (
        <FlatList
          data={Array.from({ length: document.numPages }, (_, index) => index + 1)}
          keyExtractor={String}
          renderItem={({ item }) => <PdfPage document={document} number={item} onPressLink={onPressLink} />}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ view: { flex: 1 } });
