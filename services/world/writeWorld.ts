import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

import { writeTiles } from '../map/writeTiles';
import { countries } from './countries';
import { listPlaces } from './listPlaces';
import { readOutlines } from './outlines';
import { pack } from './pack';
import { writeColumns } from './placeColumns';
import { plainText } from './plainText';
import { fullNameOf } from './worldPlace';

/** Writes the file of prepareWorld, which starts it. Several may do so at once: each file appears whole. */
const [target = ''] = process.argv.slice(2);
const places = listPlaces();
const texts = places.map((place) => ` ${plainText(fullNameOf(place))}`).join('\n');
const { exact } = readOutlines();
const borders = countries.map((country): [string, string] => [
  `borders/${country.code}`,
  JSON.stringify(exact(country)) ?? '',
]);
const unfinished = `${target}.${process.pid}`;
mkdirSync(dirname(target), { recursive: true });
writeFileSync(unfinished, pack([...writeColumns(places), ['texts', texts], ...borders, ...writeTiles()]));
renameSync(unfinished, target);
