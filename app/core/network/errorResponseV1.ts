import { reportFailure } from './reportFailure';
import type { RequestFailure } from './RequestFailure';

/** No failure gives a result. */
export const errorResponseV1 = (failure: RequestFailure): undefined => {
  reportFailure(failure);
  return undefined;
};
