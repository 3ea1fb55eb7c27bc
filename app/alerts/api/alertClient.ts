import { authorizationManager } from '../../core/network/authorizationManager';
import { client } from '../../core/network/client';
import { handleRequestInterception } from '../../core/network/handleRequestInterception';
import { handleResponseErrorInterceptionWithLogout } from '../../core/network/handleResponseErrorInterceptionWithLogout';
import type { HttpClientOptions, RequestStep, ResultClient } from '../../core/network/HttpClient.types';
import { longestRequestMs } from '../../core/network/longestRequestMs';
import { handleJson } from './handleJson';

/** A refused request would sign out once more, under the hands of a person who is just signing in. */
const requireSession: RequestStep = (request) => {
  if (!authorizationManager.accessToken) throw new Error('Nobody is signed in');
  return handleRequestInterception(request);
};

const options: HttpClientOptions = {
  timeoutMs: longestRequestMs,
  params: {
    requestInterceptor: requireSession,
    responseInterceptors: [handleJson, handleResponseErrorInterceptionWithLogout],
  },
};

/** The client of the notification service for everything about a person's alerts. */
export const alertClient = (baseUrl?: string): ResultClient => client(baseUrl, options);
