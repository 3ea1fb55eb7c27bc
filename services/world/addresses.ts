/*
 * Finds addresses by position, by id and by text. Stored places are looked at first, and the
 * gazetteer fills in where none fits: a town as a whole, or a made-up house near it whose street
 * and number follow from the position alone. Ids carry what is needed to build such an address
 * again: "at-" holds the coordinates and "town-" the town's id, so generated places need not be
 * stored.
 */
import { Refusal } from '../gateway/Refusal';
import type { Store } from '../store/createStore';
import type { Place } from '../store/types';
import { chance, pick } from './chance';
import type { Gazetteer } from './gazetteer';
import { openGazetteer } from './openGazetteer';
import { plainText } from './plainText';
import { streetNames } from './streetNames.data';
import { fullNameOf, kilometresBetween, type WorldPlace } from './worldPlace';

const houseReach = 0.1;
const townReach = 60;
const numberFirst = ['en', 'fr'];

/** A house on the street that runs through this place. */
const houseAt = ([longitude, latitude]: [number, number], { country, id }: WorldPlace) => {
  // A language without a street list borrows the English one, and with it the English order of
  // number and street.
  const language = country.languageCode in streetNames ? country.languageCode : 'en';
  // Rounds the position to two grids, a coarse one for the street and a fine one for the number.
  // Longitude 13.4 and latitude 52.52 give the block "3350,13130" and the door "26800,105040". A
  // step of 0.0005 degrees thus changes the door, but mostly stays on the same street.
  const [block, door] = [0.004, 0.0005].map((size) =>
    [longitude, latitude].map((at) => Math.round(at / size)).join(),
  );
  const street = pick(streetNames[language] ?? [], `${id} ${block}`);
  // The chance is below 1, so numbers run from 1 to 120: 0.5 gives 61.
  const streetNumber = String(1 + Math.floor(chance(`${door}`) * 120));
  const line = numberFirst.includes(language) ? `${streetNumber} ${street}` : `${street} ${streetNumber}`;
  return { street, streetNumber, line };
};

const describeTown = (town: WorldPlace) => ({
  city: town.name,
  state: town.region,
  zipCode: '',
  country: town.country.name,
  countryCode: town.country.code.toUpperCase(),
});

const addressOfTown = (town: WorldPlace): Place => ({
  place_id: `town-${town.id}`,
  formattedAddress: fullNameOf(town),
  location: { lat: town.at[1], lng: town.at[0] },
  streetNumber: '',
  street: '',
  ...describeTown(town),
});

const addressAt = (gazetteer: Gazetteer, at: [number, number]): Place | undefined => {
  // Without a town within reach there is no country or language to build an address from, so the
  // result is undefined.
  const town = gazetteer.townNear(at, townReach);
  if (!town) return undefined;
  const { line, ...house } = houseAt(at, town);
  const [lng, lat] = at;
  return {
    place_id: `at-${lat},${lng}`,
    formattedAddress: `${line}, ${fullNameOf(town)}`,
    location: { lat, lng },
    ...house,
    ...describeTown(town),
  };
};

/** The address at a position; none on the open sea and in deserts. */
export const findAddressAt = async (
  { collections }: Store,
  at: [number, number],
): Promise<Place | undefined> => {
  const [longitude, latitude] = at;
  // Written as a negation so that NaN is refused too, since each comparison with NaN is false. An
  // id such as "at-1.2.3,4" passes the pattern in findAddress and ends here.
  if (!(Math.abs(longitude) <= 180 && Math.abs(latitude) <= 90)) throw new Refusal(400, 'No position');
  // Takes the first stored place within reach, which need not be the nearest.
  const house = collections.places.find(
    ({ location: { lat, lng } }) => kilometresBetween(at, [lng, lat]) < houseReach,
  );
  return house ?? addressAt(await openGazetteer(), at);
};

/** A place that one of the searches here has returned. */
export const findAddress = async (store: Store, id: string): Promise<Place | undefined> => {
  const known = store.collections.places.find((place) => place.place_id === id);
  if (known) return known;
  // The id names latitude first, while positions here start with longitude: "at-52.52,13.4"
  // becomes [13.4, 52.52]. An id of another form leaves both undefined.
  const [, latitude, longitude] = /^at-(-?[\d.]+),(-?[\d.]+)$/.exec(id) ?? [];
  if (latitude && longitude) return findAddressAt(store, [Number(longitude), Number(latitude)]);
  // The pattern is tested first, so an unknown kind of id does not open the gazetteer. The slice
  // drops the five characters of "town-".
  const town = /^town-\d+$/.test(id) && (await openGazetteer()).findTown(id.slice(5));
  return town ? addressOfTown(town) : undefined;
};

/** Each word of the text begins a word of the address. Known houses come before towns. */
export const searchAddresses = async (
  { collections }: Store,
  text: string,
  limit: number,
): Promise<Place[]> => {
  const words = plainText(text).split(' ').filter(Boolean);
  const houses = collections.places.filter(({ formattedAddress }) => {
    // The space in front lets the first word match like the others: "mai 5" finds "Main Street 5",
    // but "ain" does not.
    const address = ` ${plainText(formattedAddress)}`;
    return words.length > 0 && words.every((word) => address.includes(` ${word}`));
  });
  const towns = (await openGazetteer()).search(text, { kinds: ['place'], limit });
  // Houses are not limited before this cut, so enough of them can leave no room for towns.
  return [...houses, ...towns.map(addressOfTown)].slice(0, limit);
};
