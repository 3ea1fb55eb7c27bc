import { HttpStatusCode } from '../config/HttpStatusCode';
import type { ApiResult } from './ApiResult';
import { endSession } from './endSession';
import { handleResponseErrorInterceptionWithoutLogout } from './handleResponseErrorInterceptionWithoutLogout';
import type { RequestFailure } from './RequestFailure';

/** A 401 ends the session, unless the request belonged to a former one. */
export const handleResponseErrorInterceptionWithLogout = async (
  failure: RequestFailure,
): Promise<ApiResult | undefined> => {
  const result = handleResponseErrorInterceptionWithoutLogout(failure);
  if (result?.status !== HttpStatusCode.UNAUTHORIZED) return result;
  if (failure.session !== 'former') await endSession(failure.session);
  return { status: HttpStatusCode.UNAUTHORIZED };
};
