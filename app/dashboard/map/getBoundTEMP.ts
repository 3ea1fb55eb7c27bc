import type { LngLat } from '../../core/utils/LngLat';
import { getBound } from '../shared/getBound';

/** The same box for the points of a community alert. */
export const getBoundTEMP = (points: readonly { latitude: number; longitude: number }[]): [LngLat, LngLat] =>
  getBound(points.map(({ latitude: lat, longitude: lon }) => ({ lat, lon })));
