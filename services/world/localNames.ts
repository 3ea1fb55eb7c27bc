import type { WorldPlace } from './worldPlace';

/** What places are called in the languages of the application: by the place's id and the language. */
export type LocalNames = Record<string, Record<string, string>>;

/** A country's own form of a language, else the language as it is spoken elsewhere. */
const findName = (names: Record<string, string> = {}, language: string): string | undefined => {
  const [base = ''] = language.split('-');
  const other = Object.keys(names).find((each) => each.startsWith(`${base}-`));
  return names[language] ?? names[base] ?? names[other ?? ''];
};

/** The place as it and its country are called in a language. Regions have English names only: it goes without. */
export const translatePlace = (place: WorldPlace, names: LocalNames, language: string): WorldPlace => {
  if (language.startsWith('en')) return place;
  const { kind, id, name, country } = place;
  return {
    ...place,
    name: (kind !== 'region' && findName(names[id], language)) || name,
    region: '',
    country: { ...country, name: findName(names[country.code], language) ?? country.name },
  };
};
