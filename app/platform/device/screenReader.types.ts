export interface ScreenReader {
  /** Learns of the reader being switched on and off, from now on. */
  follow(): void;
  /** Calls the listener at each change. Returns the function that ends it. */
  subscribe(listener: () => void): () => void;
  /** Whether somebody has the screen read to them. */
  readonly isOn: boolean;
  /** Whether it reads what lies below the screen only where the system itself scrolls. */
  readonly needsScrollView: boolean;
}
