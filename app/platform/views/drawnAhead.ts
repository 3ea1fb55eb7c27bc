import type { DrawnAhead } from './drawnAhead.types';

export const drawnAhead: DrawnAhead = undefined;
