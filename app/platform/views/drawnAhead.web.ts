import type { DrawnAhead } from './drawnAhead.types';

/** The list would take 500, and hold up a finger that turns back: it then draws all of that at once. */
export const drawnAhead: DrawnAhead = 150;
