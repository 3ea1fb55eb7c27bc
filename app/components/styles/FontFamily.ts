/*
 * Resolves each face name through fonts.family once, when the module loads, so that styles share
 * the results.
 */
import { applicationInfo } from '../../platform/applicationInfo';
import { fonts } from '../../platform/fonts';

/**
 * Only the regular Arabic face goes by another name on iOS; the bold one has a single name.
 */
const regularArabic = applicationInfo.os === 'ios' ? 'NotoKufiArabic' : 'NotoKufiArabic-Regular';

export const FontFamily = {
  LATO_REGULAR: fonts.family('Lato-Regular'),
  LATO_LIGHT: fonts.family('Lato-Light'),
  LATO_BOLD: fonts.family('Lato-Bold'),
  LATO_ITALIC: fonts.family('Lato-Italic'),
  NOTOKUFIARABIC_REGULAR: fonts.family(regularArabic),
  NOTOKUFIARABIC_BOLD: fonts.family('NotoKufiArabic-Bold'),
} as const;
