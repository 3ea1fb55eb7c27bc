export interface SplashScreen {
  /** Keeps it in place until `hide`; only in time when called as the bundle starts. */
  keep(): Promise<void>;
  hide(): Promise<void>;
}
