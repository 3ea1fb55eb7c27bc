/*
 * Turns a brand word into its display name, or undefined when the brand is missing or unknown.
 */
import { brandWords } from './brandWords';

const names: Readonly<Record<string, string>> = Object.freeze({
  [brandWords.HALVERN]: 'Halvern',
  [brandWords.ARDENIX]: 'Ardenix',
  [brandWords.FAROVIA]: 'Farovia',
});

/**
 * The own-key check keeps inherited members such as "toString" from passing as names.
 */
export const getApplicationName = (brand: string | undefined): string | undefined =>
  brand !== undefined && Object.hasOwn(names, brand) ? names[brand] : undefined;
