/** Inner spacing. Not the same scale as Margin and Size. */
export const Padding = {
  Zero: 0,
  CharSpacing: 0.44,
  Tiny: 5,
  XSmall: 8,
  Small: 10,
  Regular: 12,
  Smedium: 15.5,
  Medium: 16,
  Large: 20,
  XLarge: 24,
} as const;
