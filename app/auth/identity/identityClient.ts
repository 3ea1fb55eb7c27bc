import { globalBaseUrls } from '../../core/config/HostUrl';
import { AcceptType, ContentType, RequestHeader } from '../../core/config/HttpStatusCode';
import { HttpClient, longestAnswerMs } from '../../core/network/HttpClient';

/**
 * A client of the identity service. Its callers aren't signed in yet: no token is sent, wherever the service
 * redirects to, and a refusal ends no session.
 */
export const identityClient = (): HttpClient =>
  new HttpClient(globalBaseUrls.currentIdentityBaseUri, {
    tokenType: 'none',
    timeoutMs: longestAnswerMs,
    headers: { [RequestHeader.ACCEPT]: AcceptType.JSON, [RequestHeader.CONTENT_TYPE]: ContentType.JSON },
  });
