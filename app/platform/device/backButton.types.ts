export interface BackButton {
  /** From now on a press does nothing, until the returned function is called. */
  hold(): () => void;
}
