import { globalBaseUrls } from '../config/HostUrl';
import { TokenType } from '../config/HttpStatusCode';
import {
  errorResponseV1,
  errorResponseV4,
  handleResponse,
  handleResponseErrorInterceptionWithLogout,
} from './handleResponse';
import { HttpClient } from './HttpClient';
import type { HttpClientOptions, ResultClient } from './HttpClient.types';
import { longestRequestMs } from './longestRequestMs';

const defaultOptions: HttpClientOptions = {
  tokenType: 'accessToken',
  timeoutMs: longestRequestMs,
  params: { responseInterceptors: [handleResponse, handleResponseErrorInterceptionWithLogout] },
};

/**
 * A client of the mobile notification service, or of the base address given. A 401 signs the person out.
 * Options replace these defaults whole: with headers alone a call gives the body or throws.
 */
export function client(baseUrl?: string): ResultClient;
export function client(baseUrl: string | undefined, options: HttpClientOptions): HttpClient;
export function client(baseUrl?: string, options = defaultOptions): ResultClient | HttpClient {
  return new HttpClient(baseUrl || globalBaseUrls.currentEnvironment, options);
}

const noLogoutOptions: HttpClientOptions = {
  tokenType: 'accessToken',
  params: { responseInterceptors: [handleResponse, errorResponseV1] },
};

/** Like `client`, but every failure gives nothing, and a 401 only tells the session manager. */
export function mobileServiceClientNoLogout(baseUrl?: string): ResultClient;
export function mobileServiceClientNoLogout(
  baseUrl: string | undefined,
  options: HttpClientOptions,
): HttpClient;
export function mobileServiceClientNoLogout(
  baseUrl?: string,
  options = noLogoutOptions,
): ResultClient | HttpClient {
  return new HttpClient(baseUrl || globalBaseUrls.currentEnvironment, options);
}

/** A client of the self-service portal. Without a reply its calls fail. */
export const selfPortalClient = (baseUrl?: string, options: HttpClientOptions = {}): ResultClient =>
  new HttpClient(baseUrl || globalBaseUrls.currentSelfPortalEnvironment, {
    ...options,
    tokenType: TokenType.JWT_TOKEN,
    params: { ...options.params, responseInterceptors: [handleResponse, errorResponseV4] },
  });
