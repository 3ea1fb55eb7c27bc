import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { authorizationManager } from '../../core/network/authorizationManager';
import { client } from '../../core/network/client';
import { handleRequestInterception } from '../../core/network/handleRequestInterception';
import { handleResponse, handleResponseErrorInterceptionWithLogout } from '../../core/network/handleResponse';
import type {
  ApiResult,
  HttpClientOptions,
  RequestStep,
  ResultClient,
  SuccessStep,
} from '../../core/network/HttpClient.types';
import { longestRequestMs } from '../../core/network/longestRequestMs';

/**
 * A hotel's sign-in page answers in place of every service, and with a success. The services answer with JSON or
 * with nothing.
 */
export const isForeignText = (body: unknown): boolean => typeof body === 'string' && body !== '';

/** What somebody else has answered counts as no reply. */
export const handleJson: SuccessStep = (reply) =>
  isForeignText(reply.data) ? undefined : handleResponse(reply);

/** A refused request would sign out once more, under the hands of a person who is just signing in. */
const requireSession: RequestStep = (request) => {
  if (!authorizationManager.accessToken) throw new Error('Nobody is signed in');
  return handleRequestInterception(request);
};

/** Brings the body of a success into shape. One that doesn't fit counts as no reply; a refusal passes as it is. */
export const shapeBody = <Data>(
  reply: ApiResult | undefined,
  read: (body: unknown) => Data | undefined,
): ApiResult<Data> | undefined => {
  if (reply?.status !== HttpStatusCode.SUCCESS) return reply as ApiResult<Data> | undefined;
  const data = read(reply.data);
  return data && { ...reply, data };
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
