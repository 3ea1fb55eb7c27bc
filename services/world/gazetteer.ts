import { setImmediate as breathe } from 'node:timers/promises';

import type { MultiPolygon, Position } from 'geojson';

import type { Country } from './countries';
import { type LocalNames, translatePlace } from './localNames';
import { isInside, readOutlines } from './outlines';
import { readColumns } from './placeColumns';
import { plainText } from './plainText';
import { sketchTown } from './townOutlines';
import { kilometresBetween, type WorldPlace } from './worldPlace';

interface Search {
  kinds?: readonly string[];
  countryCode?: string;
  limit: number;
}

/** Among places of one name the larger one is meant, and the city before the region around it. */
const weigh = ({ kind, people }: WorldPlace): number => (kind === 'region' ? people / 10 : people);

/** From what writeWorld has prepared. */
export const createGazetteer = async (read: (name: string) => string) => {
  const outlines = readOutlines();
  const places = await readColumns(read);
  const towns = places.filter(({ kind }) => kind === 'place');
  const townsById = new Map(towns.map((town) => [town.id, town]));
  await breathe();
  const texts = read('texts').split('\n');
  const covers = ({ code }: Country, at: Position): boolean => {
    const border = read(`borders/${code}`);
    return border !== '' && isInside(at, JSON.parse(border) as MultiPolygon);
  };

  const names = JSON.parse(read('names')) as LocalNames;
  const countryTexts = new Map(
    places.map(({ kind, id }, row) => [kind === 'country' ? id : '', texts[row] ?? '']),
  );

  await breathe();

  /** Whether a name in any language is the text, or begins like it. */
  const closeness = ({ id, name }: WorldPlace, wanted: string): number => {
    const all = [name, ...Object.values(names[id] ?? {})].map(plainText);
    return all.includes(wanted) ? 2 : all.some((each) => each.startsWith(wanted)) ? 1 : 0;
  };

  /** Each word of the text begins a word of the place's full name, or of its country's name in another language. */
  const search = (text: string, { kinds, countryCode, limit }: Search): WorldPlace[] => {
    const words = plainText(text)
      .split(' ')
      .filter(Boolean)
      .map((word) => ` ${word}`);
    const wanted = plainText(text.replace(/,.*/s, ''));
    return places
      .filter(({ kind, country }, row) => {
        const others = words.filter((word) => !texts[row]?.includes(word));
        return (
          others.length < words.length &&
          others.every((word) => countryTexts.get(country.code)?.includes(word)) &&
          (!kinds || kinds.includes(kind)) &&
          (!countryCode || country.code === countryCode)
        );
      })
      .map((place) => ({ place, close: closeness(place, wanted) }))
      .sort((one, other) => other.close - one.close || weigh(other.place) - weigh(one.place))
      .slice(0, limit)
      .map(({ place }) => place);
  };

  /** The nearest town of at least that size. At a border it is one on this side. */
  const townNear = (at: [number, number], reach: number, people = 0): WorldPlace | undefined => {
    const near = towns
      .filter((town) => town.people >= people && kilometresBetween(at, town.at) <= reach)
      .sort((one, other) => kilometresBetween(at, one.at) - kilometresBetween(at, other.at));
    const neighbours = new Set(near.slice(0, 30).map(({ country }) => country));
    const here = [...neighbours].find((country) => neighbours.size > 1 && covers(country, at));
    return near.find(({ country }) => country === here) ?? near[0];
  };

  /** Largest first. */
  const townsOf = (country: Country): WorldPlace[] =>
    towns.filter((town) => town.country === country).sort((one, other) => other.people - one.people);

  /** The border of a city, else the built-up land around the town. */
  const outlineOfTown = (town: WorldPlace): MultiPolygon => {
    const built = read(`built/${town.id}`);
    return (
      outlines.ofTown(Number(town.id)) ?? (built ? (JSON.parse(built) as MultiPolygon) : sketchTown(town))
    );
  };

  return {
    outlines,
    outlineOfTown,
    search,
    translate: (place: WorldPlace, language = 'en') => translatePlace(place, names, language),
    townNear,
    townsOf,
    findTown: (id: string): WorldPlace | undefined => townsById.get(id),
  };
};

export type Gazetteer = Awaited<ReturnType<typeof createGazetteer>>;
