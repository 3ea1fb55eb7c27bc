import { globalBaseUrls } from '../config/globalBaseUrls';
import { handleResponse } from './handleResponse';
import { handleResponseErrorInterceptionWithLogout } from './handleResponseErrorInterceptionWithLogout';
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
