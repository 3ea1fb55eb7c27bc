import { HttpStatusCode } from '../config/HttpStatusCode';
import { ports } from '../ports';
import { toggleSessionExpiration } from '../store/appReducer';
import { currentStore } from '../store/currentStore';
import { log } from '../utils/log';
import type { RequestFailure, RequestSession } from './HttpClient';
import type { ApiResult, HttpReply } from './HttpClient.types';
import { loggerRequest } from './loggerRequest';
import { sessionManager } from './sessionManager';

export const handleResponse = ({ status, data, url }: HttpReply): ApiResult => ({
  status,
  data,
  arguments: url,
});

/** Logs a failure and tells the session manager of a 401. */
const reportFailure = (failure: RequestFailure): void => {
  loggerRequest(failure.number).errLog(failure);
  if (failure.response?.status === HttpStatusCode.UNAUTHORIZED) sessionManager.setMaybeTimedOut(true);
};

/** No failure gives a result. */
export const errorResponseV1 = (failure: RequestFailure): undefined => {
  reportFailure(failure);
  return undefined;
};

/** Gives the status alone, without one when no reply came. */
export const errorResponseV2 = (failure: RequestFailure): { status: number | undefined } => {
  reportFailure(failure);
  return { status: failure.response?.status };
};

/** Gives status and body of a refusal; without a reply the call fails. */
export const errorResponseV4 = (failure: RequestFailure): ApiResult => {
  reportFailure(failure);
  if (!failure.response) throw failure;
  const { status, data } = failure.response;
  return { status, message: data };
};

const signOut = async (session: RequestSession): Promise<void> => {
  currentStore.dispatch(toggleSessionExpiration(true));
  ports.setSessionExpiration();
  try {
    await currentStore.dispatch(ports.logout());
  } catch {
    log('SESSION', 'sign-out failed');
  }
  // The sign-in screens settle a refused sign-in themselves.
  if (session === 'present') await ports.checkForExpireSession();
};

let running: Promise<void> | undefined;

/** Signs the person out after a 401. All requests refused meanwhile share the one sign-out. */
const endSession = (session: RequestSession): Promise<void> => {
  running ??= signOut(session).finally(() => {
    running = undefined;
  });
  return running;
};

export const handleResponseErrorInterceptionWithoutLogout = (
  failure: RequestFailure,
): ApiResult | undefined => {
  loggerRequest(failure.number).errLog(failure);
  return failure.response && { status: failure.response.status, data: failure.response.data };
};

/** A 401 ends the session, unless the request belonged to a former one. */
export const handleResponseErrorInterceptionWithLogout = async (
  failure: RequestFailure,
): Promise<ApiResult | undefined> => {
  const result = handleResponseErrorInterceptionWithoutLogout(failure);
  if (result?.status !== HttpStatusCode.UNAUTHORIZED) return result;
  if (failure.session !== 'former') await endSession(failure.session);
  return { status: HttpStatusCode.UNAUTHORIZED };
};
