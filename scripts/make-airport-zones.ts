import { writeFileSync } from 'node:fs';

import airports from 'iata-tz/src/airports.json';
import { WINDOWS_TO_IANA_MAP } from 'windows-iana';

/**
 * Writes the time zones of the world's airports, and those that travel agencies call by their names on a Windows computer.
 * Run it with `npx tsx scripts/make-airport-zones.ts`.
 */
const target = 'app/travel/time/zones.data.ts';

const codesByZone = new Map<string, string[]>();
for (const [code, zone] of Object.entries<string>(airports)) {
  if (/^[A-Z]{3}$/.test(code) && zone.includes('/'))
    codesByZone.set(zone, [...(codesByZone.get(zone) ?? []), code]);
}

const writeRows = (entries: Iterable<[string, string]>): string =>
  [...entries]
    .sort(([one], [other]) => one.localeCompare(other, 'en'))
    .map(([key, value]) => `  '${key}': '${value}',\n`)
    .join('');

const ofAirports = [...codesByZone].map(([zone, codes]): [string, string] => [zone, codes.sort().join('')]);
const wholeWorld = '001';
const ofWindows = WINDOWS_TO_IANA_MAP.flatMap(
  ({ windowsName, territory, iana: [zone = ''] }): [string, string][] =>
    territory === wholeWorld && !zone.startsWith('Etc/') ? [[windowsName, zone]] : [],
);

writeFileSync(
  target,
  `// Written by scripts/make-airport-zones.ts.

/** The codes of the airports in each zone, three letters for one. */
export const airportsByZone: Readonly<Record<string, string>> = {
${writeRows(ofAirports)}};

export const windowsZones: Readonly<Record<string, string>> = {
${writeRows(ofWindows)}};
`,
);
