import { deviceLocale } from '../../platform/deviceLocale';
import { FontFamily } from './FontFamily';

const rightToLeft = {
  Regular: FontFamily.NOTOKUFIARABIC_REGULAR,
  Bold: FontFamily.NOTOKUFIARABIC_BOLD,
  Light: FontFamily.NOTOKUFIARABIC_REGULAR, // the Arabic face has no light cut
};

const leftToRight = {
  Regular: FontFamily.LATO_REGULAR,
  Bold: FontFamily.LATO_BOLD,
  Light: FontFamily.LATO_LIGHT,
};

/** The faces of texts that follow the layout direction. */
export const RTLFontFamily = deviceLocale.isRTL ? rightToLeft : leftToRight;
