import { RequestHeader } from '../config/RequestHeader';
import { authorizationManager } from './authorizationManager';
import { getAuthorization } from './getAuthorization';
import type { HttpRequest } from './HttpClient.types';

/** Authorises a request. Signed out, it goes out as it is; signed in without the token it needs, it doesn't. */
export const handleRequestInterception = (request: HttpRequest): HttpRequest => {
  const { accessToken, jwtToken } = authorizationManager;
  if (!accessToken && !jwtToken) return request;
  const authorization = getAuthorization(request.tokenType ?? 'accessToken');
  if (!authorization) throw new Error(`No bearer token available calling:  ${request.path}`);
  return { ...request, headers: { ...request.headers, [RequestHeader.AUTHORIZATION]: authorization } };
};
