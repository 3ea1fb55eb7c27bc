import airports from 'iata-tz/src/airports.json';
import { WINDOWS_TO_IANA_MAP } from 'windows-iana';

import { writeFormatted } from './writeFormatted';

/**
 * Writes the time zones of the world's airports, and those that travel agencies call by their names on a Windows computer.
 * Run it with `npx tsx scripts/make-airport-zones.ts`.
 */
const target = 'app/travel/time/zones.data.ts';

/** Airports that the list doesn't have, or without their zone: most have opened or got their code after it was made. */
const missing: Readonly<Record<string, string>> = {
  'Africa/Cairo': 'SPX',
  'Africa/Dakar': 'DSS',
  'Africa/Mbabane': 'SHO',
  'America/Mexico_City': 'NLU',
  'America/Tegucigalpa': 'XPL',
  'Asia/Calcutta': 'AYJ CNN DXN GOX HSR HYD NMI',
  'Asia/Jakarta': 'KJT YIA',
  'Asia/Karachi': 'ISB',
  'Asia/Manila': 'CGY',
  'Asia/Phnom_Penh': 'SAI',
  'Asia/Qatar': 'DOH',
  'Asia/Qyzylorda': 'NQZ',
  'Asia/Shanghai': 'PKX TFU',
  'Asia/Ulaanbaatar': 'UBN',
  'Europe/Berlin': 'BER',
  'Europe/Chisinau': 'RMO',
  'Europe/Istanbul': 'IST RZV YKO',
  'Europe/Madrid': 'CDT RMU',
  'Europe/Moscow': 'GRV',
  'Europe/Paris': 'MLH',
};
const known = Object.entries<string>(airports);
const added = Object.entries(missing).flatMap(([zone, codes]) =>
  codes.split(' ').map((code): [string, string] => [code, zone]),
);

const codesByZone = new Map<string, string[]>();
for (const [code, zone] of [...known, ...added]) {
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

void writeFormatted(
  target,
  `// Written by scripts/make-airport-zones.ts.

/** The codes of the airports in each zone, three letters for one. */
export const airportsByZone: Readonly<Record<string, string>> = {
${writeRows(ofAirports)}};

export const windowsZones: Readonly<Record<string, string>> = {
${writeRows(ofWindows)}};
`,
);
