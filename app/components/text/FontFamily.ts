import { applicationInfo } from '../../platform/device/applicationInfo';
import { deviceLocale } from '../../platform/device/deviceLocale';
import { fonts } from '../../platform/views/fonts';

const regularArabic = applicationInfo.os === 'ios' ? 'NotoKufiArabic' : 'NotoKufiArabic-Regular';

export const FontFamily = {
  LATO_REGULAR: fonts.family('Lato-Regular'),
  LATO_LIGHT: fonts.family('Lato-Light'),
  LATO_BOLD: fonts.family('Lato-Bold'),
  NOTOKUFIARABIC_REGULAR: fonts.family(regularArabic),
  NOTOKUFIARABIC_BOLD: fonts.family('NotoKufiArabic-Bold'),
} as const;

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

const { Regular, Light } = RTLFontFamily;

/**
 * Family and weight of a text, always together: letters that the bundled faces lack come from the phone's own
 * fonts, and only the weight makes those bold.
 */
export const face = {
  regular: { fontFamily: Regular, fontWeight: '400' },
  bold: { fontFamily: Regular, fontWeight: '700' },
  light: { fontFamily: Light, fontWeight: '400' },
} as const;

/** Room between letters. Arabic ones are joined: it would tear them apart. */
export const letterSpacing = (points: number): number => (deviceLocale.isRTL ? 0 : points);

export const FontSize = {
  XSmall: 9,
  Small: 12,
  Regular: 14,
  Medium: 16,
  Large: 18,
  XLarge: 20,
  XXLarge: 24,
} as const;

/** Sizes of the glyphs in AssetConstants. */
export const FontAwesomeSize = { Medium: 16, Default: 24 } as const;
