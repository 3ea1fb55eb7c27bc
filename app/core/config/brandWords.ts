/**
 * Frozen lower-case brand words, with a type that admits only these.
 */
export const brandWords = Object.freeze({
  HALVERN: 'halvern',
  ARDENIX: 'ardenix',
  FAROVIA: 'farovia',
} as const);
export type BrandWord = (typeof brandWords)[keyof typeof brandWords];
