import type { ComponentType } from 'react';

import type { FileViewerProps } from './FileViewerProps';
import { ImageViewer } from './ImageViewer';
import { PDFViewer } from './PDFViewer';

/** The viewer of each type of file. */
export const FileViewer: Readonly<Record<string, ComponentType<FileViewerProps>>> = {
  pdf: PDFViewer,
  jpeg: ImageViewer,
  jpg: ImageViewer,
  png: ImageViewer,
};
