import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist';

export type { PDFDocumentProxy, PDFPageProxy };

/** The library looks here for its second half before it starts a worker, whose file the bundle doesn't have. */
interface WithWorker {
  pdfjsWorker?: unknown;
}

export interface PdfLink {
  url: string;
  left: number;
  top: number;
  width: number;
  height: number;
}

export const openPdf = async (
  url: string,
  httpHeaders?: Record<string, string>,
): Promise<PDFDocumentProxy> => {
  const [{ getDocument }, worker] = await Promise.all([
    import('pdfjs-dist'),
    import('pdfjs-dist/build/pdf.worker.min.mjs'),
  ]);
  (globalThis as WithWorker).pdfjsWorker = worker;
  return getDocument({ url, httpHeaders, isEvalSupported: false, verbosity: 0 }).promise;
};

/** Draws a page as wide as the canvas shows it, and returns the links on it. */
export const drawPage = async (page: PDFPageProxy, canvas: HTMLCanvasElement): Promise<PdfLink[]> => {
  const scale = canvas.clientWidth / page.getViewport({ scale: 1 }).width;
  const sharp = page.getViewport({ scale: scale * window.devicePixelRatio });
  canvas.width = sharp.width;
  canvas.height = sharp.height;
  const canvasContext = canvas.getContext('2d');
  if (canvasContext) await page.render({ canvasContext, viewport: sharp }).promise;
  const viewport = page.getViewport({ scale });
  const annotations = (await page.getAnnotations()) as { url?: string; rect: number[] }[];
  return annotations.flatMap(({ url, rect }) => {
    if (!url) return [];
    const [x1 = 0, y1 = 0, x2 = 0, y2 = 0] = viewport.convertToViewportRectangle(rect) as number[];
    return [
      {
        url,
        left: Math.min(x1, x2),
        top: Math.min(y1, y2),
        width: Math.abs(x2 - x1),
        height: Math.abs(y2 - y1),
      },
    ];
  });
};
