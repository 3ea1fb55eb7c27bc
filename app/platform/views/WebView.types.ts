import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  /** Runs the text in the page that shows now; nothing comes back. */
  runScript(text: string): void;
  reload(): void;
  stopLoading(): void;
}

export interface WebMessage {
  /** The text that the page posted. */
  data: string;
  /** The true address of the sending page. */
  url: string;
}

export interface WebNavigation {
  url: string;
  loading: boolean;
}

/** Scripts are on, texts keep their size, links never leave the view. Cookies are shared (see `cookies`). */
export interface WebViewProps {
  testID: string;
  address: string;
  ref?: Ref<WebViewHandle>;
  style?: StyleProp<ViewStyle>;
  userAgent?: string;
  /** Runs in every page that finishes loading. */
  loadScript?: string;
  /** For views without a size, which Android otherwise doesn't draw at all. */
  softwareDrawing?: boolean;
  /** Whether a page's address may be opened. Not asked for reloads, nor for those that `mayOpen` decides. */
  onRequest?(url: string): boolean;
  /** The page wants to have a telephone number or mail address opened: "tel:", "mailto:". */
  onLink?(url: string): void;
  onNavigation?(navigation: WebNavigation): void;
  onMessage?(message: WebMessage): void;
  /** progress: 0 to 1 */
  onLoadProgress?(event: { url: string; progress: number }): void;
  onLoadEnd?(): void;
  onLoadError?(): void;
  onFileDownload?(url: string): void;
}

export type WebView = (props: WebViewProps) => ReactNode;
