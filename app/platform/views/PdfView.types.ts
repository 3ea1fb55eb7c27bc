import type { ReactElement, ReactNode } from 'react';

/** Pages fit the width and follow each other without a gap. */
export interface PdfViewProps {
  url: string;
  headers?: Record<string, string>;
  /** Shows until the pages are there. */
  placeholder: ReactElement;
  onPressLink?(url: string): void;
  /** The document can't be loaded, or is none. */
  onFail(): void;
}

export type PdfView = (props: PdfViewProps) => ReactNode;
