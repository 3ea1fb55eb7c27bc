import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { PDFDocumentProxy, PdfLink } from './pdf';
import { drawPage } from './pdf';

interface Props {
  document: PDFDocumentProxy;
  number: number;
  onPressLink?(url: string): void;
}

export const PdfPage = ({ document, number, onPressLink }: Props) => {
  const canvas = useRef<HTMLCanvasElement | null>(null);
  const [links, setLinks] = useState<PdfLink[]>([]);
  useEffect(() => {
    const draw = async (): Promise<void> => {
      const page = await document.getPage(number);
      if (canvas.current) setLinks(await drawPage(page, canvas.current));
    };
    // Closing the document in the middle of a page ends the drawing with an error.
    draw().catch(() => undefined);
  }, [document, number]);
  return (
    <View>
      {/* Drawn letters follow the direction of the page around them, which isn't the document's. */}
      <canvas ref={canvas} dir="ltr" style={full} />
      {links.map(({ url, ...place }, index) => (
        <Pressable
          key={index}
          role="link"
          aria-label={url}
          style={[styles.link, place]}
          onPress={() => onPressLink?.(url)}
        />
      ))}
    </View>
  );
};

const full = { width: '100%' };
const styles = StyleSheet.create({ link: { position: 'absolute' } });
