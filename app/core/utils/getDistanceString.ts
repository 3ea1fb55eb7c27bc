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
