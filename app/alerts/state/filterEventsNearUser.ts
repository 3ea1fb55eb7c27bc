/*
 * Narrows events by distance. The outlines are gathered first, and the range circle is read only
 * if at least one event has an outline to compare.
 */
import { isAreaNear } from '../../core/utils/isAreaNear';
import type { LngLat } from '../../core/utils/LngLat';
import { readRangeCircle } from '../../core/utils/readRangeCircle';
import type { CommunityEvent } from '../types';

/**
 * Puts longitude first, as `LngLat` wants it. Shapes without points are dropped, so an event that
 * has only such shapes counts as having no area.
 */
const getShapes = ({ boundaries }: CommunityEvent): LngLat[][] =>
  (boundaries ?? [])
    .flatMap(({ shapes }) => shapes ?? [])
    .map(({ coordinates }) =>
      (coordinates ?? []).map(({ latitude, longitude }): LngLat => [longitude, latitude]),
    )
    .filter((shape) => shape.length > 0);

/** The events within a distance of the person, and those that have no area. */
export const filterEventsNearUser = async (
  events: CommunityEvent[],
  measurementDistance: string,
  measurement: string,
): Promise<CommunityEvent[]> => {
  const placed = events.map((event) => ({ event, shapes: getShapes(event) }));
  if (placed.every(({ shapes }) => shapes.length === 0)) return events;
  const circle = await readRangeCircle({ measurementDistance, measurement });
  // Without a circle this is falsy for each event, so only those without an area remain.
  const isNear = (shapes: LngLat[][]) => circle && shapes.some((shape) => isAreaNear(shape, circle));
  return placed.filter(({ shapes }) => shapes.length === 0 || isNear(shapes)).map(({ event }) => event);
};
