/*
 * Makes up the COVID-19 report of a country from draws of chance, each with a key built from a
 * code or an id. describeCovid draws one strictness and hands it to the rule builders, then adds
 * cases, vaccinations, cities and regions. Where the towns together have too few people, the
 * figures become null and the lists empty, but the rules stay.
 */
import { clock } from '../../gateway/clock';
import { chance } from '../../world/chance';
import { type Country, inSentence } from '../../world/countries';
import type { Gazetteer } from '../../world/gazetteer';
import type { WorldPlace } from '../../world/worldPlace';
import { describeEntry, describeHome, describeRegionRules } from './covidRules';
import { codeOfTown } from './describeCity';
import { list, paragraph } from './html';
import { levelNames, readRisks } from './riskLevels';

const dayMs = 86400000;

/**
 * Gives the day in UTC as year, month and day. Negative days lie in the future, which the rules
 * use for end dates.
 */
const dayAgo = (days: number): string => new Date(clock.now() - days * dayMs).toISOString().slice(0, 10);

/** New infections among 100,000 people in a week, and the level that they mean. */
const infectionsIn = (id: string) => {
  // The draw sets the exponent, so low rates are more frequent than high ones. A draw of 0.5 gives
  // 10 to the power 1.3, rounded to 19.95.
  const rate = Math.round(10 ** (0.3 + 2 * chance(`infections ${id}`)) * 100) / 100;
  // Counts the steps that the rate exceeds. 75 passes 20 and 60, which makes index 3, 'Medium';
  // exactly 60 passes only 20 and is 'Moderate'.
  const steps = [20, 60, 150, 400].filter((step) => rate > step);
  return { rate, level: levelNames[1 + steps.length] ?? 'Low' };
};

/**
 * Deaths and active cases are shares of the confirmed ones, and the recovered are the rest, so the
 * figures add up. With a million people and each draw at 0.5, 250,000 are confirmed, 1,000 dead,
 * 1,250 active and 247,750 recovered.
 */
const countCases = (code: string, people: number) => {
  const confirmed = Math.round(people * (0.05 + 0.4 * chance(`confirmed ${code}`)));
  const deaths = Math.round(confirmed * (0.001 + 0.006 * chance(`deaths ${code}`)));
  const active = Math.round(confirmed * 0.01 * chance(`active ${code}`));
  // Some countries don't count who is well again.
  const recovered = chance(`recovered ${code}`) > 0.4 ? confirmed - deaths - active : null;
  return { confirmed, deaths, active, recovered, as_of_date: dayAgo(Math.ceil(chance(code) * 6)) };
};

/**
 * Turns a share into a percentage with one decimal: 0.5428 becomes 54.3.
 */
const shareOf = (code: string, share: number) => ({
  percent: Math.round(share * 1000) / 10,
  as_of_date: dayAgo(10 + Math.floor(chance(`share ${code}`) * 20)),
});

const countVaccinated = (code: string) => {
  // Full vaccination is 92 percent of this share, so it can't exceed the share with one dose. A
  // draw of 0.5 gives 59 and 54.3 percent.
  const oneDose = 0.25 + 0.68 * chance(`vaccinated ${code}`);
  return { fully: shareOf(code, oneDose * 0.92), one_dose: shareOf(code, oneDose) };
};

const describePlace = ({ id, name, at: [lng, lat] }: WorldPlace, code: string | null) => {
  const { rate, level } = infectionsIn(id);
  return {
    id,
    name,
    code,
    summary: `${Math.round(rate)} new infections among 100,000 people in the last week.`,
    lat,
    lng,
    covid_risk_level: level,
  };
};

const describeHotspots = (towns: WorldPlace[]): string =>
  list(
    towns.map((town) => {
      const { rate, level } = infectionsIn(town.id);
      return [
        town.name,
        `${level.toLowerCase()}, ${Math.round(rate)} new infections among 100,000 people`,
      ] as const;
    }),
  );

const nothingKnown = { as_of_date: null };

/** Below so many people nobody counts. */
const fewest = 20_000;

/** What the service says about COVID-19 in a country; nothing where it has no report at all. */
export const describeCovid = ({ townsOf, search }: Gazetteer, country: Country) => {
  const { code, name } = country;
  const { levels, overall } = readRisks(code);
  if (!levels.length) return {};
  const towns = townsOf(country);
  // Adds up the people of the listed towns, not of the whole country. Without towns the sum is 0
  // and nothing is counted.
  const people = towns.reduce((sum, town) => sum + town.people, 0);
  const isCounted = people >= fewest;
  const { rate, level } = infectionsIn(code);
  // Drawn once, so that the summary, the rules at home and those at the border agree. A draw of
  // 0.7 gives 2.
  const strictness = Math.floor(chance(`rules ${code}`) * 3);
  const site = `https://health.example/${code}`;
  const regions = search(name, { kinds: ['region'], countryCode: code, limit: 3 });
  return {
    id: code.toUpperCase(),
    code: code.toUpperCase(),
    name,
    risk_level: levelNames[overall],
    covid_risk_level: isCounted ? level : null,
    summary: paragraph(
      `In a week ${inSentence(country)} had ${Math.round(rate)} new infections among 100,000 people.`,
      ['There are no restrictions.', 'A few restrictions are in force.', 'Strict rules are in force.'][
        strictness
      ] ?? '',
    ),
    hotspots: isCounted ? describeHotspots(towns.slice(0, 4)) : null,
    cases: isCounted
      ? countCases(code, people)
      : { ...nothingKnown, confirmed: null, deaths: null, active: null, recovered: null },
    infection: isCounted
      ? { rate, level, as_of_date: dayAgo(2) }
      : { ...nothingKnown, rate: null, level: null },
    vaccinated: isCounted
      ? countVaccinated(code)
      : { fully: { ...nothingKnown, percent: null }, one_dose: { ...nothingKnown, percent: null } },
    ...describeHome(strictness, site, dayAgo),
    resources: {
      covid_dashboard: `${site}/figures`,
      government_covid_site: site,
      health_dept_covid_site: null,
    },
    cities: isCounted ? towns.slice(0, 3).map((town) => describePlace(town, codeOfTown(town))) : [],
    regions: isCounted
      ? regions.map((region) => ({
          ...describePlace(region, region.id.replace('.', '-')),
          ...describeRegionRules(region, site, dayAgo),
        }))
      : [],
    international_travel: describeEntry(strictness, site, dayAgo),
    domestic_infection_map: isCounted ? `${site}/map` : null,
  };
};
