/** Numbers from `start` up to `end`, which is never among them. */
export const rangeWithStep = (start: number, end: number, step = 1): number[] =>
  Array.from({ length: Math.max(0, Math.ceil((end - start) / step)) }, (_, index) => start + index * step);
