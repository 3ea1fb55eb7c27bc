/*
 * Puts the landmark list together with the gazetteer's towns, then keeps the landmarks that fit
 * the typed words. A text without words finds nothing.
 */
import type { Gazetteer } from '../world/gazetteer';
import { plainText } from '../world/plainText';
import { fullNameOf, type WorldPlace } from '../world/worldPlace';
import { landmarks } from './landmarks.data';

export interface Landmark {
  id: string;
  name: string;
  address: string;
  town: WorldPlace;
  /** longitude, latitude */
  at: [number, number];
}

/** Buildings that the text names or nearly names: its first word is theirs, the others may be the town's. */
export const findLandmarks = (gazetteer: Gazetteer, text: string): Landmark[] => {
  const [first, ...others] = plainText(text).split(' ').filter(Boolean);
  // The id is the position in the data, counted before landmarks without a known town drop out, so
  // a missing town doesn't shift the others' ids.
  const all = landmarks.flatMap(([name, street, townId, latitude, longitude], index): Landmark[] => {
    const town = gazetteer.findTown(String(townId));
    const address = town ? `${street}, ${fullNameOf(town)}` : '';
    return town ? [{ id: String(index + 1), name, address, town, at: [longitude, latitude] }] : [];
  });
  return all.filter(({ name, address }) => {
    // The space in front lets a word match only where a word begins: 'tow' finds 'Tower', 'ower'
    // doesn't.
    const full = ` ${plainText(`${name} ${address}`)}`;
    const isNamed = first !== undefined && ` ${plainText(name)}`.includes(` ${first}`);
    return isNamed && others.every((word) => full.includes(` ${word}`));
  });
};
