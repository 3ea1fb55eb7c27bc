import type { BaseMap } from './baseMap.types';

export const baseMap: BaseMap = { placeZoom: (wanted) => wanted };
