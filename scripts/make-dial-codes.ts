import { writeFileSync } from 'node:fs';

import { all } from 'country-codes-list';

import { countryCodes } from './names.data';

/**
 * Writes the dial code of each country that the text catalog names, in the catalog's order.
 * Run it with `npx tsx scripts/make-dial-codes.ts`.
 */
const target = 'app/core/utils/dialCodes.data.ts';

const callingCodes = new Map<string, string>(
  all().map((country) => [country.countryCode, country.countryCallingCode]),
);

const rows = countryCodes.flatMap((code) => {
  const callingCode = callingCodes.get(code);
  return callingCode ? `  ${code}: '+${callingCode}',\n` : [];
});

writeFileSync(
  target,
  `// Written by scripts/make-dial-codes.ts.\nexport const dialCodes = {\n${rows.join('')}};\n`,
);
