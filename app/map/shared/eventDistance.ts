import { Constants } from '../../core/config/Constants';
import { distanceToArea, getDistance } from '../../core/utils/geodesy';
import { kilometresPerMile } from '../../core/utils/getDistanceString';
import type { Coordinates } from '../../platform/location/position.types';
import type { EventSelection } from '../types';
import { areasOf } from './areasOf';

type Placed = Pick<EventSelection, 'distance' | 'polygon' | 'boundaries' | 'latitude' | 'longitude'>;

const distanceFrom = (place: Coordinates, event: Placed, unit?: string): number | undefined => {
  const areas = areasOf(event);
  if (areas.length > 0) return Math.min(...areas.map((area) => distanceToArea(place, area, unit)));
  const { latitude, longitude } = event;
  if (typeof latitude !== 'number' || typeof longitude !== 'number') return undefined;
  return getDistance(place, { latitude, longitude }, unit);
};

/**
 * How far an event is from the person, in their unit; 0 within its area. Of the phone and the place of a check-in, the
 * nearer one counts. Where nobody knows the person's place, the service may have told the distance, in kilometres.
 */
export const getEventDistance = (
  event: Placed,
  places: readonly Coordinates[],
  unit?: string,
): number | undefined => {
  const distances = places
    .map((place) => distanceFrom(place, event, unit))
    .filter((distance) => distance !== undefined);
  if (distances.length > 0) return Math.min(...distances);
  const kilometres = event.distance ? Number(event.distance) : NaN;
  if (!Number.isFinite(kilometres)) return undefined;
  return unit === Constants.KM ? kilometres : kilometres / kilometresPerMile;
};

interface DistanceLimit {
  /** "km" or "miles". */
  measurement?: string | null;
  /** "0" is no limit. */
  measurementDistance?: string;
}

/** Whether an event is nearer than the distance that the person has chosen. What nobody can place is. */
export const isWithinReach = (
  event: Placed,
  { measurement, measurementDistance }: DistanceLimit,
  places: readonly Coordinates[],
): boolean => {
  const limit = Number(measurementDistance) || Infinity;
  if (limit === Infinity) return true;
  return (getEventDistance(event, places, measurement ?? undefined) ?? 0) < limit;
};

export const filterFeedEventsByDistance = <Event extends Placed>(
  events: readonly Event[],
  limit: DistanceLimit,
  places: readonly Coordinates[],
): Event[] => events.filter((event) => isWithinReach(event, limit, places));
