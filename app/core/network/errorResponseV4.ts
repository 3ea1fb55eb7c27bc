import type { ApiResult } from './ApiResult';
import { reportFailure } from './reportFailure';
import type { RequestFailure } from './RequestFailure';

/** Gives status and body of a refusal; without a reply the call fails. */
export const errorResponseV4 = (failure: RequestFailure): ApiResult => {
  reportFailure(failure);
  if (!failure.response) throw failure;
  const { status, data } = failure.response;
  return { status, message: data };
};
