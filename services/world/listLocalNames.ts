/*
 * Collects names by place id and language, taking those of countries from Intl and the others from
 * a prepared list; for an id in both, the country's names win.
 */
import { languageList } from '../../app/localization/languageList';
import cityNames from './cityNames.json';
import { countries, type Country } from './countries';
import type { LocalNames } from './localNames';

/**
 * Intl expects a hyphen: pt_BR becomes pt-BR.
 */
const languages = languageList.map(({ localeCode }) => localeCode.replace('_', '-'));

const displayNames = languages.map(
  (language) => [language, new Intl.DisplayNames([language], { type: 'region', fallback: 'none' })] as const,
);

const namesOf = ({ code }: Country): Record<string, string> =>
  Object.fromEntries(
    displayNames.flatMap(([language, names]) => {
      // With the fallback "none" an unknown name is undefined and is left out, so readers can fall
      // back themselves.
      const name = names.of(code.toUpperCase());
      return name ? [[language, name]] : [];
    }),
  );

/** Of all countries and of large cities. */
export const listLocalNames = (): LocalNames => ({
  ...(cityNames as unknown as LocalNames),
  ...Object.fromEntries(countries.map((country) => [country.code, namesOf(country)])),
});
