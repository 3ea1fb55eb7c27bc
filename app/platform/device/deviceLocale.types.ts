export interface DeviceLocale {
  /** For example "en_US", "zh_Hant_TW"; null when the phone gives none. */
  localeIdentifier(): string | null;
  /** The direction of this process; it changes only with a restart. */
  readonly isRTL: boolean;
  /** Both are kept by the phone and take effect at the next start. */
  allowRTL(allowed: boolean): void;
  forceRTL(forced: boolean): void;
  restartApplication(): Promise<void>;
  /** The language of the texts, for screen readers and for upper case. */
  announceLanguage(locale: string): void;
}
