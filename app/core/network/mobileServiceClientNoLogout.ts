import { globalBaseUrls } from '../config/globalBaseUrls';
import { errorResponseV1 } from './errorResponseV1';
import { handleResponse } from './handleResponse';
import { HttpClient } from './HttpClient';
import type { HttpClientOptions, ResultClient } from './HttpClient.types';

const defaultOptions: HttpClientOptions = {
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
  options = defaultOptions,
): ResultClient | HttpClient {
  return new HttpClient(baseUrl || globalBaseUrls.currentEnvironment, options);
}
