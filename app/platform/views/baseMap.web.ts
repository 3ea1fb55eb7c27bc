import type { BaseMap } from './baseMap.types';
import { mapService } from './mapService';

const closestWithNames = 10.5;

export const baseMap: BaseMap = {
  placeZoom: (wanted) => (mapService.styleUrl() ? wanted : Math.min(wanted, closestWithNames)),
};
