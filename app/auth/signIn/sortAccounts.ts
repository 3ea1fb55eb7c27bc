import type { LoginAccount } from '../types';

/** Digits count as numbers, letter case and accents don't count: "acme" equals "Acmé", "Org 2" comes before "Org 10". */
const compareTexts = (a = '', b = ''): number =>
  a.localeCompare(b, undefined, { numeric: true, sensitivity: 'base' });

/** By organisation, first name and last name. */
export const sortAccounts = (accounts: readonly LoginAccount[]): LoginAccount[] =>
  [...accounts].sort(
    ({ profile: a }, { profile: b }) =>
      compareTexts(a.organization, b.organization) ||
      compareTexts(a.firstName, b.firstName) ||
      compareTexts(a.lastName, b.lastName),
  );
