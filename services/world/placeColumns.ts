/*
 * Turns places into one JSON list per property and back again. The row number is all that ties the
 * lists together, so they must have the same length and order, which writeColumns ensures by
 * walking the same places for each. Reading pauses regularly so that the event loop can serve
 * others.
 */
import { setImmediate as breathe } from 'node:timers/promises';

import { type Country, findCountry } from './countries';
import type { WorldPlace } from './worldPlace';

/** One list for each part of a place: read several times as fast as a list of places. */
const columns = {
  kind: ({ kind }: WorldPlace) => kind,
  id: ({ id }: WorldPlace) => id,
  name: ({ name }: WorldPlace) => name,
  region: ({ region }: WorldPlace) => region,
  // Only the code is written. Reading looks the country up again, so that places of one country
  // share one object and can be compared by it.
  code: ({ country }: WorldPlace) => country.code,
  people: ({ people }: WorldPlace) => people,
  longitude: ({ at }: WorldPlace) => at[0],
  latitude: ({ at }: WorldPlace) => at[1],
  isCapital: ({ isCapital }: WorldPlace) => isCapital,
};

type Name = keyof typeof columns;
type Columns = { [Each in Name]: ReturnType<(typeof columns)[Each]>[] };

/**
 * Writing and reading both go through these names, so a new column needs an entry above and its
 * place in readColumns.
 */
const names = Object.keys(columns) as Name[];

export const writeColumns = (places: WorldPlace[]): [name: string, text: string][] =>
  names.map((name) => [
    `places/${name}`,
    JSON.stringify(places.map((place): unknown => columns[name](place))),
  ]);

const rowsAtOnce = 20_000;

/** Other requests are answered between one list and the next, and between so many places. */
export const readColumns = async (read: (name: string) => string): Promise<WorldPlace[]> => {
  const lists: Partial<Record<Name, unknown>> = {};
  for (const name of names) {
    lists[name] = JSON.parse(read(`places/${name}`));
    await breathe();
  }
  const { code, longitude, latitude, kind, id, name, region, people, isCapital } = lists as Columns;
  const places: WorldPlace[] = [];
  for (const [row, each] of code.entries()) {
    places.push({
      kind: kind[row],
      id: id[row],
      name: name[row],
      region: region[row],
      country: findCountry(each) as Country,
      people: people[row],
      at: [longitude[row], latitude[row]],
      isCapital: isCapital[row],
    } as WorldPlace);
    // Pauses after rows 0, 20,000, 40,000 and so on.
    if (row % rowsAtOnce === 0) await breathe();
  }
  return places;
};
