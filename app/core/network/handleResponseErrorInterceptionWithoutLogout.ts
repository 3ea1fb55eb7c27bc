import type { ApiResult } from './ApiResult';
import { loggerRequest } from './loggerRequest';
import type { RequestFailure } from './RequestFailure';

export const handleResponseErrorInterceptionWithoutLogout = (
  failure: RequestFailure,
): ApiResult | undefined => {
  loggerRequest(failure.number).errLog(failure);
  return failure.response && { status: failure.response.status, data: failure.response.data };
};
