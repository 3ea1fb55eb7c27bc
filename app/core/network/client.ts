import { globalBaseUrls } from '../config/HostUrl';
import { ports } from '../ports';
import { endSession } from '../session/endSession';
import { sessionManager } from '../session/sessionManager';
import { HttpClient, longestAnswerMs } from './HttpClient';
import type { HttpClientOptions } from './HttpClient.types';

/** A client of the mobile notification service, or of one that takes the same token. A 401 signs the person out. */
export const client = (baseUrl?: string, options?: HttpClientOptions): HttpClient =>
  new HttpClient(baseUrl || globalBaseUrls.currentEnvironment, { onUnauthorized: endSession, ...options });

/** The same, for services whose 401 needn't be the end: the session manager has it checked. */
export const mobileServiceClientNoLogout = (baseUrl?: string, options?: HttpClientOptions): HttpClient =>
  new HttpClient(baseUrl || globalBaseUrls.currentEnvironment, {
    onUnauthorized: () => {
      sessionManager.setMaybeTimedOut(true);
      return options?.tokenType === 'rivoToken' ? ports.renewRiskToken() : undefined;
    },
    ...options,
  });

/** A client of the self-service portal, which knows the person by the sign-in on its page. Somebody waits for each reply. */
export const selfPortalClient = (token?: string): HttpClient =>
  mobileServiceClientNoLogout(globalBaseUrls.currentSelfPortalEnvironment, {
    tokenType: 'jwtToken',
    token,
    timeoutMs: longestAnswerMs,
  });
