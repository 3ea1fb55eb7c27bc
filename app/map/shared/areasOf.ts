import type { LngLat } from '../../core/utils/geodesy';
import type { EventSelection } from '../types';

/** The outlines of all areas that a community alert names. */
export const readAreas = (boundaries: EventSelection['boundaries'] = []): LngLat[][] =>
  boundaries
    .flatMap(({ shapes }) => shapes)
    .map(({ coordinates }) => coordinates.map(({ latitude, longitude }): LngLat => [longitude, latitude]))
    .filter((area) => area.length > 0);

/** The outlines of all areas that an event is for. */
export const areasOf = ({
  boundaries,
  polygon,
}: Pick<EventSelection, 'boundaries' | 'polygon'>): LngLat[][] => {
  const areas = readAreas(boundaries);
  if (areas.length > 0 || !polygon?.length) return areas;
  return [polygon.map(({ lat, lon }): LngLat => [lon, lat])];
};
