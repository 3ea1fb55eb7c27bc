import { localeStrings } from '../../localization/localeStrings';
import { Constants } from '../config/Constants';

/** "25 km", "1 mile", "5 miles", in the words of the chosen language. */
export const getDistanceString = (value: string, unit: string): string => {
  if (unit !== Constants.MILES) return `${value} ${localeStrings.km}`;
  return `${value} ${value === '1' ? localeStrings.mile : localeStrings.miles}`;
};

export const kilometresPerMile = 1.60934;

/** The services want kilometres, whatever the person's unit is. */
export const getDistanceInKm = (value: string, unit?: string): string | number =>
  unit === Constants.MILES ? Number(value) * kilometresPerMile : value;

const choices = [1, 5, 10, 15, 20, 25, 30, 35, 40, 45, 50];

/** The distances that can be chosen. Those in kilometres reach as far as those in miles. */
export const listDistances = (unit: string): readonly string[] =>
  (unit === Constants.MILES ? choices : [...choices, 60, 70, 80]).map(String);

/** A distance that is shorter by so little reaches as far as the wanted one. */
const tolerance = 0.95;

/** A chosen distance in the other unit. It reaches at least as far: nobody should hear of less because of their unit. */
export const convertDistance = (distance: string, unit: string): string => {
  const wanted = Number(distance) * (unit === Constants.MILES ? 1 / kilometresPerMile : kilometresPerMile);
  const offered = listDistances(unit);
  return offered.find((choice) => Number(choice) >= wanted * tolerance) ?? offered.at(-1) ?? distance;
};
