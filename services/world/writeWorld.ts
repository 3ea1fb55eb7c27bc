import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

import { writeTiles } from '../map/writeTiles';
import { countries } from './countries';
import { listBuiltTowns } from './listBuiltTowns';
import { listLocalNames } from './listLocalNames';
import { listPlaces } from './listPlaces';
import { readOutlines } from './outlines';
import { pack } from './pack';
import { writeColumns } from './placeColumns';
import { plainText } from './plainText';
import { fullNameOf, type WorldPlace } from './worldPlace';

/** Writes the file of prepareWorld, which starts it. Several may do so at once: each file appears whole. */
const [target = ''] = process.argv.slice(2);
const places = listPlaces();
const names = listLocalNames();
const textOf = (place: WorldPlace): string => {
  const texts = [fullNameOf(place), ...new Set(Object.values(names[place.id] ?? {}))];
  return ` ${texts.map(plainText).join(' | ')}`;
};
const { exact } = readOutlines();
const borders = countries.map((country): [string, string] => [
  `borders/${country.code}`,
  JSON.stringify(exact(country)) ?? '',
]);
const built = listBuiltTowns(places).map(([id, outline]): [string, string] => [
  `built/${id}`,
  JSON.stringify(outline),
]);
const unfinished = `${target}.${process.pid}`;
mkdirSync(dirname(target), { recursive: true });
const found: [string, string][] = [
  ['names', JSON.stringify(names)],
  ['texts', places.map(textOf).join('\n')],
];
writeFileSync(unfinished, pack([...writeColumns(places), ...found, ...borders, ...built, ...writeTiles()]));
renameSync(unfinished, target);
