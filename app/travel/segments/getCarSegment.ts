import type { CarSegment, CarUISegment } from '../types';

export const getCarSegment = (segment: CarSegment = {}): Omit<CarUISegment, 'id'> => ({
  ...segment,
  shouldCollapse: false,
});
