export interface Animation {
  /** Whether animations run outside the script thread. */
  readonly useNativeDriver: boolean;
}
