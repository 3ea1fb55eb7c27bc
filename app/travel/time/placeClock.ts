import { attempt } from '../../core/utils/attempt';
import { dayjs } from '../../core/utils/dayjs';
import { instantOf, offsetAt } from '../../core/utils/instantOf';

/** By the codes of airports, and by the names that travel agencies give zones. */
let zones: ReadonlyMap<string, string> | undefined;

/** The table comes with the first trip. Without it a trip's times are shown by the phone's own clock. */
export const loadZones = async (): Promise<void> => {
  if (!zones)
    await attempt('TRAVEL: time zones', async () => {
      const { airportsByZone, windowsZones } = await import('./zones.data');
      const ofAirports = Object.entries(airportsByZone).flatMap(([zone, codes]) =>
        (codes.match(/.{3}/g) ?? []).map((code): [string, string] => [code, zone]),
      );
      zones = new Map([...Object.entries(windowsZones), ...ofAirports]);
    });
};

/** The zone of a place, as its booking names it, or by the code of its airport. Nothing where neither is known. */
export const findZone = (named?: string, airport?: string): string | undefined => {
  if (named?.includes('/')) return named;
  return zones?.get(named ?? '') ?? zones?.get(airport ?? '');
};

const wallClock = 'YYYY-MM-DDTHH:mm:ss';

/**
 * What the clock of a place shows at an instant, as a moment of this phone's clock: a departure at 10:05 is one at 10:05,
 * wherever the phone is. Without a zone the phone's own clock counts.
 */
export const toPlaceClock = (instant: number, zone?: string): number =>
  zone ? dayjs(dayjs.utc(instant + offsetAt(instant, zone)).format(wallClock)).valueOf() : instant;

/** The way back: the instant at which the clock of a place shows this. */
export const fromPlaceClock = (clock: number, zone?: string): number =>
  zone ? instantOf(dayjs(clock).format(wallClock), zone) : clock;

/** Whose clock the times of a part go by, at its beginning and at its end. */
export interface PartZones {
  start?: string;
  end?: string;
}

/** Where and when a flight has brought the traveller. */
export interface Landing {
  at: number;
  zone?: string;
}

export const zoneOfLast = (landings: readonly Landing[]): string | undefined =>
  [...landings].sort((one, other) => one.at - other.at).at(-1)?.zone;

/** Whose clock counts for what has no zone of its own, such as a hotel: that of the place to which the last flight went. */
export const zoneAt = (instant: number, landings: readonly Landing[]): string | undefined =>
  zoneOfLast(landings.filter(({ at }) => at <= instant));
