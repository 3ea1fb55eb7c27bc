/**
 * A scale of font sizes in density-independent units, from 9 to 72.
 */
export const FontSize = {
  XSmall: 9,
  Small: 12,
  Regular: 14,
  Medium: 16,
  Large: 18,
  XLarge: 20,
  XXLarge: 24,
  XXXLarge: 72,
} as const;
