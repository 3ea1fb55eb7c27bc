export interface Battery {
  /** 0 to 1; -1 when the phone doesn't tell. */
  level(): Promise<number>;
}
