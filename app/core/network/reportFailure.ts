import { HttpStatusCode } from '../config/HttpStatusCode';
import { loggerRequest } from './loggerRequest';
import type { RequestFailure } from './RequestFailure';
import { sessionManager } from './sessionManager';

/** Logs a failure and tells the session manager of a 401. */
export const reportFailure = (failure: RequestFailure): void => {
  loggerRequest(failure.number).errLog(failure);
  if (failure.response?.status === HttpStatusCode.UNAUTHORIZED) sessionManager.setMaybeTimedOut(true);
};
