export interface FileViewerProps {
  url: string;
  /** Sent with the request, for files that only the person may read. */
  headers?: Record<string, string>;
}
