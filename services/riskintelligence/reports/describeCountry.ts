/*
 * Assembles the whole report on a country: a summary, the outline on the map and five chapters.
 * describeCountry gathers the towns, risks and emergency numbers into one Facts object, which the
 * describing functions read. Each chapter takes its level from one of the five risk levels, and
 * that level selects the wording from countryTexts. A country without levels gets an empty summary
 * and no chapters.
 */
import type { EmergencyNumbers } from '../../incident/state';
import { type Country, inSentence } from '../../world/countries';
import type { Gazetteer } from '../../world/gazetteer';
import type { WorldPlace } from '../../world/worldPlace';
import { type CountryText, countryTexts } from './countryTexts.data';
import { diseases, drivesOnTheLeft, naturalDangers } from './dangers.data';
import { heading, link, list, paragraph } from './html';
import { type CountryRisks, levelNames, levelOfTown, readRisks } from './riskLevels';

interface Facts {
  country: Country;
  /** Largest first, the capital before all. */
  towns: WorldPlace[];
  risks: CountryRisks;
  /**
   * Left out when the list has no entry for the country; the readers then show no numbers.
   */
  numbers?: EmergencyNumbers;
}

type Write = (text: CountryText, level: number) => string;

/**
 * Returns a function that picks the text for a level and fills its names in. The result is plain
 * text: the callers wrap it in paragraph, which also escapes it.
 */
const writerFor =
  ({ country, towns }: Facts): Write =>
  (text, level) => {
    const names: Record<string, string> = { country: inSentence(country) };
    ['capital', 'second', 'third'].forEach((key, index) => {
      // A country with one town names that town in all three places, and one without towns names
      // itself, so no sentence is left with a gap.
      names[key] = (towns[index] ?? towns[0])?.name ?? country.name;
    });
    return (countryTexts[text][level - 1] ?? '').replace(/\{(\w+)\}/g, (_, key) => names[key] ?? '');
  };

/**
 * Letters that the table lacks are passed over. A row is already a pair of name and advice, the
 * shape that list takes.
 */
const explain = (letters: string[], table: typeof diseases) =>
  letters.flatMap((letter) => {
    const row = table[letter];
    return row ? [row] : [];
  });

const capitalised = (name: string): string => name.charAt(0).toUpperCase() + name.slice(1);

const describeNature = ({ risks }: Facts): string =>
  risks.dangers.length
    ? paragraph('Nature is dangerous in these ways:') + list(explain(risks.dangers, naturalDangers))
    : paragraph('There are no particular dangers of nature.');

/** A country of earthquakes and storms can have good hospitals. */
const hasGoodHospitals = ({ levels, diseases: known }: CountryRisks): boolean => {
  // The levels come in the order politics, unrest, crime, nature, travel. Nature below 3 is enough
  // by itself. With nature at 4 and politics at 2 the answer is still yes, unless malaria (m) or
  // unsafe water (w) is known.
  const [politics = 1, , , nature = 1] = levels;
  return nature < 3 || (politics < 4 && !known.includes('m') && !known.includes('w'));
};

const describeHealth = ({ risks, numbers, towns }: Facts): string => {
  const care = hasGoodHospitals(risks)
    ? 'Hospitals are good. Carry your insurance card: visitors may have to pay.'
    : `Good hospitals are few and stand in ${towns[0]?.name}. Serious cases are flown out; make sure that your insurance pays for it.`;
  const calls =
    numbers?.emergencyNumbers.map(({ name, number }) => [capitalised(name), number] as const) ?? [];
  // Diseases and numbers bring their heading only when they have entries; otherwise an empty
  // string disappears in the join.
  return [
    paragraph(care),
    risks.diseases.length ? heading('Diseases') + list(explain(risks.diseases, diseases)) : '',
    calls.length ? heading('Emergency numbers') + list(calls) : '',
  ].join('');
};

const describeTransport = ({ country }: Facts, write: Write, level: number): string =>
  paragraph(
    write('transport', level),
    `Traffic keeps to the ${drivesOnTheLeft.includes(country.code) ? 'left' : 'right'}.`,
  );

/**
 * Lists up to six towns, the capital first because describeCountry has sorted them. Each has its
 * own level, which can differ from the country's: 4 and 5 call for local support, 3 for care after
 * dark, lower ones for the usual care.
 */
const describeHotspots = ({ towns }: Facts): string =>
  list(
    towns.slice(0, 6).map((town) => {
      const level = levelOfTown(town);
      const advice =
        level > 3 ? 'go there only with local support' : level > 2 ? 'take care after dark' : 'usual care';
      return [town.name, `${levelNames[level]?.toLowerCase()} risk, ${advice}`] as const;
    }),
  );

const serviceCategories: Record<string, string> = { ambulance: 'medical', fire: 'fire', police: 'police' };

/**
 * Names are compared in lower case, and one that serviceCategories lacks counts as medical.
 * Without numbers the result is undefined, which the caller turns into an empty list.
 */
const listNumbers = ({ numbers }: Facts) =>
  numbers?.emergencyNumbers.map(({ name, number }) => ({
    service_category: `${serviceCategories[name.toLowerCase()] ?? 'medical'} service`,
    number,
    additional_info: null,
  }));

/**
 * Without a subcategory id both subcategory fields are absent, not null, because spreading
 * undefined adds nothing.
 */
const section = (chapter_id: number, subcategory_id: number | undefined, title: string, text: string) => ({
  chapter_id,
  ...(subcategory_id && { subcategory_id, subcategory: title }),
  title,
  text,
});

/**
 * The order matters: chapter n takes the title at index n - 1.
 */
export const chapterTitles = [
  'Political overview',
  'Conflict, terrorism and unrest',
  'Crime, law and corruption',
  'Natural and health risks',
  'Personal safety',
];

const describeChapters = (facts: Facts) => {
  const { country, risks } = facts;
  const [politics = 1, unrest = 1, crime = 1, nature = 1, travel = 1] = risks.levels;
  const write = writerFor(facts);
  const about = (text: CountryText, level: number) => paragraph(write(text, level));
  const chapter = (chapter_id: number, level: number, sections: object[]) => ({
    chapter_id,
    title: chapterTitles[chapter_id - 1],
    risk_level: levelNames[level],
    sections,
  });
  // Some sections don't use their chapter's level. Conflict keeps the mildest text until unrest
  // reaches 4, law follows politics, and safety takes the worse of travel and crime. Corruption
  // rounds the mean of politics and crime up: 2 and 3 give 3.
  return [
    chapter(1, politics, [section(1, 1, 'Political Overview', about('political', politics))]),
    chapter(2, unrest, [
      section(2, 2, 'Conflict', about('conflict', unrest < 4 ? 1 : unrest)),
      section(2, 3, 'Terrorism', about('terrorism', unrest)),
      section(2, 4, 'Unrest', about('unrest', unrest)),
    ]),
    chapter(3, crime, [
      section(3, 5, 'Crime', about('crime', crime)),
      section(3, 6, 'Law', about('law', politics)),
      section(3, 7, 'Corruption', about('corruption', Math.ceil((politics + crime) / 2))),
      section(3, 8, 'Security Services', about('security', crime)),
    ]),
    chapter(4, nature, [
      section(4, undefined, 'Natural and Environmental', describeNature(facts)),
      {
        ...section(4, undefined, 'Medical', describeHealth(facts)),
        emergency_numbers: listNumbers(facts) ?? [],
      },
    ]),
    chapter(5, travel, [
      section(5, 11, 'Local Travel', describeTransport(facts, write, travel)),
      section(5, 12, 'Destination Hotspots', describeHotspots(facts)),
      section(5, 13, 'Safety', about('safety', Math.max(travel, crime))),
      section(
        5,
        14,
        'Culture',
        paragraph(`People speak ${country.language}. Prices are in ${country.currency}.`),
      ),
      section(
        5,
        15,
        'Specific Traveller Advice',
        link('Entry rules and visas', `https://travel.example/${country.code}`),
      ),
    ]),
  ];
};

/** Everything that the service says about a country. Of a few small ones it knows no more than the outline. */
export const describeCountry = (
  { townsOf, outlines }: Gazetteer,
  country: Country,
  emergencyNumbers: EmergencyNumbers[],
) => {
  const code = country.code.toUpperCase();
  // Moves the capital to the front. The sort is stable, so the other towns keep the order in which
  // townsOf gives them.
  const towns = townsOf(country).sort((one, other) => Number(other.isCapital) - Number(one.isCapital));
  const numbers = emergencyNumbers.find((each) => each.code === code);
  const facts: Facts = { country, towns, risks: readRisks(country.code), numbers };
  const { levels, overall } = facts.risks;
  const outline = outlines.ofCountry(country);
  // An empty levels list means that there is no report. The overall level is then 0, so the
  // country's risk_level reads 'Unrated' while the one in the summary is null.
  return {
    type: 'country',
    country: code,
    country_code: code,
    country_name: country.name,
    risk_level: levelNames[overall],
    global_region_name: country.continent,
    summary: {
      summary: levels.length ? paragraph(writerFor(facts)('overview', overall)) : '',
      risk_level: levels.length ? levelNames[overall] : null,
    },
    geometries: outline ? [{ name: outline.type, coordinates: outline.coordinates }] : [],
    chapters: levels.length ? describeChapters(facts) : [],
  };
};
