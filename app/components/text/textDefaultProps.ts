import { textDefaults } from '../../platform/views/textDefaults';

/** Sizes are drawn as they are given, whatever text size the phone is set to. */
export const textDefaultProps = (): void =>
  textDefaults.extend({ allowFontScaling: false, maxFontSizeMultiplier: 1 });
