/*
 * Builds the report on one town from text templates, its risk level and its number of people. The
 * level picks one template for each subject, the names of the town, its country and a neighbour
 * fill the gaps, and the size of the town decides which subjects stay. The overview is kept for a
 * town of any size. codeOfTown also serves the COVID-19 report.
 */
import { chance } from '../../world/chance';
import { inSentence } from '../../world/countries';
import type { Gazetteer } from '../../world/gazetteer';
import { kilometresBetween, type WorldPlace } from '../../world/worldPlace';
import { cityCodes } from './cityCodes.data';
import { cityTexts, months, townEvents } from './cityTexts.data';
import { list, paragraph } from './html';
import { levelNames, levelOfTown } from './riskLevels';

/** A town needs so many people for the service to write about a subject. */
const peopleFor = { health: 0, safety: 0, arrival: 250_000, calendar: 500_000, getting_around: 250_000 };

/**
 * Finds the nearest town of the same country with more than a third of this town's people: for
 * 300,000 people the neighbour needs more than 100,000. Where there is none, the country's name
 * takes its place in the text.
 */
const neighbourOf = (town: WorldPlace, { townsOf }: Gazetteer): string => {
  const large = townsOf(town.country).filter((other) => other !== town && other.people > town.people / 3);
  const [next] = large.sort(
    (one, other) => kilometresBetween(town.at, one.at) - kilometresBetween(town.at, other.at),
  );
  return next?.name ?? inSentence(town.country);
};

/** Three events, spread over the year. */
const describeYear = ({ id }: WorldPlace): string => {
  // The remainder by 4 is at most 3, so the month index stays within 11. A first of 7 gives the
  // month indexes 3, 7 and 11 and three successive events from index 7, wrapping at the end of the
  // list.
  const first = Math.floor(chance(`${id} year`) * 20);
  return list(
    [0, 4, 8].map((month, index) => [
      months[(first % 4) + month] ?? '',
      townEvents[(first + index) % townEvents.length] ?? '',
    ]),
  );
};

const writeTexts = (town: WorldPlace, level: number, gazetteer: Gazetteer) => {
  const names: Record<string, string> = {
    town: town.name,
    country: inSentence(town.country),
    next: neighbourOf(town, gazetteer),
  };
  // Levels count from 1 and the texts from 0. Level 0, of an unrated country, finds no text and
  // leaves an empty paragraph; an unknown name in braces becomes nothing.
  return Object.fromEntries(
    Object.entries(cityTexts).map(([subject, texts]) => [
      subject,
      paragraph((texts[level - 1] ?? '').replace(/\{(\w+)\}/g, (_, key) => names[key] ?? '')),
    ]),
  );
};

export const codeOfTown = (town: WorldPlace): string | null =>
  Object.entries(cityCodes).find(([, id]) => String(id) === town.id)?.[0] ?? null;

/** What the service says about a town: of a small one only the most important. */
export const describeCity = (town: WorldPlace, gazetteer: Gazetteer) => {
  const level = levelOfTown(town);
  const { overview, ...texts } = writeTexts(town, level, gazetteer);
  // A subject without an entry in peopleFor is compared with undefined and drops out, so a new
  // subject needs a number there. A town of 300,000 has no calendar, which takes 500,000.
  const subjects = Object.entries({ ...texts, calendar: describeYear(town) }).filter(
    ([subject]) => town.people >= peopleFor[subject as keyof typeof peopleFor],
  );
  return {
    id: Number(town.id),
    type: 'place',
    name: town.name,
    code: codeOfTown(town),
    country: town.country.code,
    risk_level_id: level,
    risk_level: levelNames[level],
    overview,
    latitude: String(town.at[1]),
    longitude: String(town.at[0]),
    zoom: '10',
    ...Object.fromEntries(subjects),
  };
};
