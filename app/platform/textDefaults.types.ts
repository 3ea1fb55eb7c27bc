export interface TextDefaultProps {
  allowFontScaling: boolean;
  maxFontSizeMultiplier: number;
}

export interface TextDefaults {
  /** Gives every text and text input drawn from now on these properties, unless it names its own. */
  extend(defaults: TextDefaultProps): void;
}
