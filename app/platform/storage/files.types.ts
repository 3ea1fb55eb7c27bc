export interface DownloadRequest {
  url: string;
  /** A plain file name: path parts are refused. */
  name: string;
  headers: Record<string, string>;
  /**
   * "open": to be looked at, and closed. "downloads" is the folder that the person sees; the system tells there how the
   * download goes.
   */
  folder: 'open' | 'downloads';
  /** What the system's notification says below the name; only in "downloads". */
  description?: string;
}

export interface UploadRequest {
  url: string;
  /** The path of a local file. */
  path: string;
  field: string;
  mimeType: string;
  headers: Record<string, string>;
}

export interface UploadAnswer {
  status: number;
  /** The body as text. */
  data: string;
}

/** What files are kept for: a report that somebody is writing, and what still has to be sent. */
export type KeptFor = 'draft' | 'sent';

export interface Files {
  /** Returns the path of the stored file; rejects on any status but success. */
  download(request: DownloadRequest): Promise<string>;
  /** Shows the file; ends when the person closes it. */
  open(path: string): Promise<void>;
  /** Removes what lies readable on the phone, or these files of it. What is kept stays. */
  close(paths?: readonly string[]): Promise<void>;
  /**
   * Exactly these files stay for this purpose, enciphered, though the application ends or they are closed. All others go.
   */
  keep(purpose: KeptFor, paths: readonly string[]): Promise<void>;
  /** Where the file lies now, opened again when it was only kept; nothing when it is gone. */
  find(path: string): Promise<string | undefined>;
  /** Sends the file as one field of a form. Rejects when nobody answers. */
  upload(request: UploadRequest): Promise<UploadAnswer>;
}
