export interface TextDefaultProps {
  allowFontScaling: boolean;
  maxFontSizeMultiplier: number;
}

export interface TextDefaults {
  /**
   * `textAlign` for the two sides of the layout, whatever letters a text has: an English name in an Arabic list
   * stands on the right.
   */
  readonly align: { start: 'right' | undefined; end: 'left' | 'right' };
  /** Letters can reach beyond their line: Arabic ones have dots far below it. */
  readonly overflow: 'visible' | undefined;
  /** Whether "uppercase" in a style goes by the phone's language, which can be another than the application's. */
  readonly hasPhoneCapitals: boolean;
  /** Sets these properties on every text and text input drawn from now on, unless it has its own. */
  extend(defaults: TextDefaultProps): void;
}
