import type { DialCode } from '../types';

/** The countries whose name and dial code, written one after the other, hold the search text. */
export const filteredCountryCode = (list: DialCode[], query: string): DialCode[] => {
  if (!query) return list;
  const wanted = query.toUpperCase();
  return list.filter((entry) => `${entry.name} ${entry.dial_code}`.toUpperCase().includes(wanted));
};
