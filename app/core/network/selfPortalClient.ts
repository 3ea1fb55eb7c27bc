import { globalBaseUrls } from '../config/globalBaseUrls';
import { TokenType } from '../config/TokenType';
import { errorResponseV4 } from './errorResponseV4';
import { handleResponse } from './handleResponse';
import { HttpClient } from './HttpClient';
import type { HttpClientOptions, ResultClient } from './HttpClient.types';

/** A client of the self-service portal. Without a reply its calls fail. */
export const selfPortalClient = (baseUrl?: string, options: HttpClientOptions = {}): ResultClient =>
  new HttpClient(baseUrl || globalBaseUrls.currentSelfPortalEnvironment, {
    ...options,
    tokenType: TokenType.JWT_TOKEN,
    params: { ...options.params, responseInterceptors: [handleResponse, errorResponseV4] },
  });
