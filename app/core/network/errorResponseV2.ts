import { reportFailure } from './reportFailure';
import type { RequestFailure } from './RequestFailure';

/** Gives the status alone, without one when no reply came. */
export const errorResponseV2 = (failure: RequestFailure): { status: number | undefined } => {
  reportFailure(failure);
  return { status: failure.response?.status };
};
