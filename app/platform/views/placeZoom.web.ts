import { mapService } from './mapService';
import type { PlaceZoom } from './placeZoom.types';

const closestWithNames = 10.5;

export const placeZoom: PlaceZoom = (wanted) =>
  mapService.styleUrl() ? wanted : Math.min(wanted, closestWithNames);
