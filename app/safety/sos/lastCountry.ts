import { StorageKeys } from '../../core/config/StorageKeys';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { attempt } from '../../core/utils/attempt';
import { getDistance } from '../../core/utils/geodesy';
import type { Coordinates } from '../../platform/location/position.types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { SOSPlace } from '../types';

interface LastCountry extends SOSPlace {
  /** Where the phone has learned it. One that the person has picked holds everywhere, until they fly. */
  learnedAt?: Coordinates;
  /** The phone's time zone then. */
  zone?: string;
}

const readLastCountry = () => readStoredJson<LastCountry>(StorageKeys.EMERGENCY_COUNTRY);

const phoneZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** After a flight the phone hears its time zone from the telephone network, long before it knows where it is. */
const isElsewhere = (last: LastCountry): boolean => !!last.zone && last.zone !== phoneZone();

export const hasLeftZone = async (): Promise<boolean> => {
  const last = await readLastCountry();
  return !!last && isElsewhere(last);
};

/** Kilometres. Farther away the phone may be in another country. */
const holdsWithin = 50;

/** Without a position nobody knows better. */
export const findLastCountry = async (phone: Coordinates | undefined): Promise<SOSPlace | undefined> => {
  const last = await readLastCountry();
  if (!last || isElsewhere(last)) return undefined;
  const { learnedAt, zone: _zone, ...country } = last;
  const hasLeft = phone && learnedAt && getDistance(phone, learnedAt, 'km') > holdsWithin;
  return hasLeft ? undefined : country;
};

/** To some ten kilometres: it stays on the phone when the person signs out. */
const roughly = (degrees: number): number => Number(degrees.toFixed(1));

/** A phone without a network, or one that is started anew, still offers the numbers of this country. */
export const keepLastCountry = ({ countryCode, country }: SOSPlace, phone?: Coordinates) => {
  const learnedAt = phone && { latitude: roughly(phone.latitude), longitude: roughly(phone.longitude) };
  const last: LastCountry = { countryCode, country, learnedAt, zone: phoneZone() };
  return attempt('SOS', () => keyValueStorage.set(StorageKeys.EMERGENCY_COUNTRY, JSON.stringify(last)));
};
