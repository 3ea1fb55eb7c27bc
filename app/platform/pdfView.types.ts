import type { ReactNode } from 'react';

/** Pages fit the width and follow each other without a gap. */
export interface PdfViewProps {
  url: string;
  headers?: Record<string, string>;
  onPressLink?(url: string): void;
}

export type PdfView = (props: PdfViewProps) => ReactNode;
