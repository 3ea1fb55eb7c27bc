import { chance, pick } from '../../world/chance';
import { plainText } from '../../world/plainText';
import { countryRisks } from '../reports/countryRisks.data';
import { type EventKind, eventKinds, newsSources, partsOfTown } from './eventKinds.data';
import type { RiskEvent } from './RiskEvent';
import { watchedCities, type WatchedCity } from './watchedCities.data';

const hour = 3600;
/** How long an event stays on the list after its end. */
const linger = 2 * hour;
/** A town has room for one event in each turn. */
const turnOf = ({ isBusy }: WatchedCity): number => (isBusy ? 4 : 8) * hour;

const nameOf = ({ name, country }: WatchedCity): string => `${plainText(name).replace(/ /g, '-')}-${country}`;
const unrestIn = ({ country }: WatchedCity): number => Number(countryRisks[country][1]) || 1;

const isEventful = (city: WatchedCity, name: string, turn: number): boolean =>
  city.isBusy || chance(`${name} ${turn} happens`) < unrestIn(city) / 4;

/** Two or three newspapers, each with one article or two. */
const describeSources = (name: string, { label }: EventKind): RiskEvent['sources'] => {
  const first = Math.floor(chance(`${name} sources`) * newsSources.length);
  return [0, 1, 2].slice(0, 2 + (first % 2)).map((index) => {
    const titles = [`${label}: what we know`, 'All updates in one place'].slice(0, 1 + (index % 2));
    const articles = titles.map((title, at) => ({
      id: `${index}-${at}`,
      title,
      url: `https://news.example/${name}/${index + 1}/${at + 1}`,
    }));
    return { id: String(index), name: newsSources[(first + index) % newsSources.length] ?? '', articles };
  });
};

/** Ten metres are exact enough. */
const round = (degrees: number): number => Math.round(degrees * 10_000) / 10_000;

const eventIn = (city: WatchedCity, name: string, turn: number, now: number): RiskEvent => {
  const id = `${name}.${turn}`;
  const kind = pick(
    eventKinds.filter(({ from }) => from <= unrestIn(city)),
    `${id} kind`,
  );
  const [where, east, north] = pick(partsOfTown, `${id} part`);
  const write = (text: string) => text.replace(/\{where\}/g, where).replace(/\{town\}/g, city.name);
  const length = turnOf(city);
  const start = Math.round((turn + chance(name)) * length + chance(`${id} start`) * (hour / 2));
  // In a busy town the next event begins before this one ends.
  const until = start + Math.max(kind.hours * hour, city.isBusy ? length + hour / 2 : 0);
  const half = Math.round((start + until) / 2);
  const isLate = now > half;
  return {
    id,
    title: write(kind.title),
    description: write(isLate ? `${kind.later} ${kind.text}` : kind.text),
    severity: kind.severity,
    category: kind.category,
    label: kind.label,
    latitude: round(city.latitude + north / 111),
    longitude: round(city.longitude + east / (111 * Math.cos((city.latitude * Math.PI) / 180))),
    place: city.name,
    country: city.country,
    start,
    until,
    updated: isLate ? half : start,
    sources: describeSources(id, kind),
  };
};

const longest = Math.max(...eventKinds.map(({ hours }) => hours)) * hour;

/** What began in a town, or went on there, between two times; as it was known at the later one. */
export const listEventsIn = (city: WatchedCity, from: number, to: number): RiskEvent[] => {
  const length = turnOf(city);
  const name = nameOf(city);
  const first = Math.floor((from - longest) / length) - 1;
  const count = Math.ceil(to / length) - first;
  return Array.from({ length: count }, (_, index) => first + index)
    .filter((turn) => isEventful(city, name, turn))
    .map((turn) => eventIn(city, name, turn, to))
    .filter(({ start, until }) => start <= to && until >= from);
};

/** The events of this moment all over the world, and those that have just ended. */
export const listLiveEvents = (now: number): RiskEvent[] =>
  watchedCities.flatMap((city) => listEventsIn(city, now - linger, now));

/** An event stays readable long after it has left the list. */
export const findPastEvent = (id: string, now: number): RiskEvent | undefined => {
  const [, name = '', turn] = /^([a-z-]+)\.(\d{1,9})$/.exec(id) ?? [];
  const city = watchedCities.find((each) => nameOf(each) === name);
  const event =
    city && isEventful(city, name, Number(turn)) ? eventIn(city, name, Number(turn), now) : undefined;
  return event && event.start <= now ? event : undefined;
};
