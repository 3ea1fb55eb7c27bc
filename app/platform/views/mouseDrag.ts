import type { MouseDrag } from './mouseDrag.types';

/** The phone has no mouse. */
export const mouseDrag: MouseDrag = { enable: () => () => undefined };
