import { animation } from '../../platform/views/animation';

/**
 * What springs to its place has arrived when nobody sees it move any more. Until then a phone looks for its buttons where it
 * has started, and a press gets lost.
 */
export const spring = { restDisplacementThreshold: 0.5, restSpeedThreshold: 10, ...animation };
