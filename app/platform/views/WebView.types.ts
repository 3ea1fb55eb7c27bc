import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  /** Runs the text in the page that shows now; nothing comes back. */
  runScript(text: string): void;
  /** What all web views have kept of the pages that they have shown. */
  clearCache(): void;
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
  /** What the pages' servers read behind the name of the system's web view. */
  agentName?: string;
  /** Runs in every page that finishes loading. */
  loadScript?: string;
  /** For views without a size, which Android otherwise doesn't draw at all. */
  softwareDrawing?: boolean;
  /**
   * Whether a page's address may be opened. Asked for everything that the page itself leads to: links, its own reload and
   * each redirect, which may come back to the same address. Not asked for those that `mayOpen` decides.
   */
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
  /** What Android says when it saves a file of the page, and when it may not. */
  downloadTexts?: readonly [saving: string, refusal: string];
}

export type WebView = (props: WebViewProps) => ReactNode;
