import type { LanguageEntry } from './types';

/** The rows whose name or region code contains the text. */
export const filteredLanguages = (
  languages: readonly LanguageEntry[],
  query: string,
): readonly LanguageEntry[] => {
  if (!query) return languages;
  const wanted = query.toUpperCase();
  return languages.filter(({ name, code }) => `${name} ${code}`.toUpperCase().includes(wanted));
};
