import { RequestHeader, TokenType } from '../config/HttpStatusCode';
import { authorizationManager } from './authorizationManager';
import type { HttpRequest, TokenKind } from './HttpClient.types';

/** The value of the Authorization header for a kind of token, when the store holds one. */
export const getAuthorization = (tokenType: TokenKind): string | undefined => {
  const token = authorizationManager[tokenType];
  if (!token) return undefined;
  return `${tokenType === TokenType.RIVO_TOKEN ? 'RivoTok1' : 'Bearer'} ${token}`;
};

/** Authorises a request. Signed out, it goes out as it is; signed in without the token it needs, it doesn't. */
export const handleRequestInterception = (request: HttpRequest): HttpRequest => {
  const { accessToken, jwtToken } = authorizationManager;
  if (!accessToken && !jwtToken) return request;
  const authorization = getAuthorization(request.tokenType ?? 'accessToken');
  if (!authorization) throw new Error(`No bearer token available calling:  ${request.path}`);
  return { ...request, headers: { ...request.headers, [RequestHeader.AUTHORIZATION]: authorization } };
};

/** For outside services: no token of the person and no header but the client's own reaches them. */
export const handleRequestWithoutAuthHeaderInterception = ({
  tokenType: _,
  headers: { [RequestHeader.AUTHORIZATION]: __, ...headers },
  ...request
}: HttpRequest): HttpRequest => ({ ...request, headers, commonHeaders: {} });
