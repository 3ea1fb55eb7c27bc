import { isRough } from '../../core/location/geoLocationReducer';
import { formatCoordinates } from '../../core/utils/formatCoordinates';
import { localeStrings } from '../../localization/localeStrings';
import type { SOSPlace } from '../types';
import type { HelpPlace } from './helpPlace';

const join = (...parts: (string | undefined)[]): string => parts.filter(Boolean).join(' ');

/** In the person's language, where the phone knows the country. */
export const nameOfCountry = ({ countryCode, country }: SOSPlace): string | undefined =>
  localeStrings.textFor(`countryCodeName${countryCode?.toUpperCase()}`) ?? country;

/**
 * What the organisation gets, in words that can be read out to it. A rough position names no street, and far from every
 * street only numbers say where. The first line may be empty.
 */
export const describePlace = ({ position, takenAt, address }: HelpPlace): string[] => {
  const { streetNumber, street, city, state, zipCode } = address ?? {};
  const lines = isRough(position)
    ? ['', join(city, state)]
    : [join(streetNumber, street), join(city, state, zipCode)];
  if (lines.some(Boolean)) return lines;
  const point = takenAt === undefined ? '' : formatCoordinates(position.latitude, position.longitude);
  return [point, nameOfCountry(address ?? {}) ?? ''];
};
