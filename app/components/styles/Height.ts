/**
 * Fixed heights as numbers, except flyUpHeight, a percentage string that cannot enter arithmetic.
 */
export const Height = {
  AlertItem: 35,
  SentrelIncidentItem: 60,
  HeaderContainer: 50,
  Tiny: 8,
  Regular: 48,
  Large: 60,
  TextInputBox: 24,
  ListItemLarge: 64,
  ListFooterLarge: 72,
  CommonTextInputHeight: 48,
  flyUpHeight: '90%',
} as const;
