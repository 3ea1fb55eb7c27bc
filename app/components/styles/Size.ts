/**
 * Steps from 8 to 30; Regular is 12 here, but 14 in FontSize.
 */
export const Size = {
  Tiny: 8,
  Small: 10,
  Regular: 12,
  Medium: 16,
  Large: 20,
  XLarge: 24,
  XXLarge: 30,
} as const;
