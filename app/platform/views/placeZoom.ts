import type { PlaceZoom } from './placeZoom.types';

export const placeZoom: PlaceZoom = (wanted) => wanted;
