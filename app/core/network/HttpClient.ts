import type { AxiosResponse } from 'axios';

import { replyCache } from '../../platform/device/replyCache';
import { AcceptType, ContentType, HttpStatusCode, RequestHeader } from '../config/HttpStatusCode';
import { log } from '../utils/log';
import { authorizationManager, getAuthorization } from './authorizationManager';
import type { ApiResult, Headers, HttpClientOptions, Query, RequestConfig } from './HttpClient.types';
import { joinUrl } from './joinPath';

/** The HTTP library. The first picture of a signed-out start needs no request, so it doesn't wait for it. */
export const loadTransport = () => import('axios').then(({ default: axios }) => axios);

/** A connection can die without a word: nobody waits for it any longer than this. */
const longestRequestMs = 60_000;
/** A sent answer that hangs is reported sooner: within 20 seconds, with what comes before and after it. */
export const longestAnswerMs = 15_000;
/** Where several services are asked in turn before a sign-in can go on. */
export const longestLookUpMs = 10_000;

const commonHeaders: Headers = {
  [RequestHeader.ACCEPT]: AcceptType.JSON,
  [RequestHeader.CONTENT_TYPE]: ContentType.JSON,
  ...replyCache.headersPast,
};

let count = 0;

/** The log lines of one request. Its address stays out of them: it can hold tokens and positions. */
const loggerRequest = () => {
  count += 1;
  const number = `#${count}`;
  return {
    reqLog: ({ method = 'GET' }: RequestConfig): void => log(number, 'req', method),
    resLog: ({ status }: AxiosResponse): void => log(number, 'res', status),
    errLog: (error: unknown): void => log(number, 'res', error instanceof Error ? error.message : 'failed'),
  };
};

/** Signed out, most requests go out as they are; signed in without the token that it needs, none does. */
const authorize = ({ tokenType = 'accessToken', isPersonal }: HttpClientOptions): string | undefined => {
  const { accessToken, jwtToken } = authorizationManager;
  if (tokenType === 'none' || (!isPersonal && !accessToken && !jwtToken)) return undefined;
  const authorization = getAuthorization(tokenType);
  if (!authorization) throw new Error('No bearer token available');
  return authorization;
};

/** A hotel's sign-in page replies in place of every service, with a success and HTML. Services never reply so. */
const isWebPage = (body: unknown): boolean => typeof body === 'string' && /^\s*</.test(body);

/** The browser and the phone name the last address of a redirect in one place, Node in another. */
const addressOf = ({ request, config }: AxiosResponse): string =>
  request?.responseURL ?? request?.res?.responseUrl ?? config.url ?? '';

const toResult = <Data>(reply: AxiosResponse, isForPage = false): ApiResult<Data> | undefined => {
  const { status, data } = reply;
  if (status >= 300) return { status, message: data };
  return isWebPage(data) && !isForPage ? undefined : { status, data, arguments: addressOf(reply) };
};

/**
 * JSON over HTTP, for one base address and one kind of token. A call never fails: it gives what the service has
 * answered, and nothing when no answer came, somebody else has answered, or the person has signed out meanwhile.
 */
export class HttpClient {
  constructor(
    private readonly baseUrl: string,
    private readonly options: HttpClientOptions = {},
  ) {}

  get<Data>(path: string, query?: Query) {
    return this.request<Data>({ path, query });
  }
  post<Data>(path: string, body: unknown = {}, { headers }: { headers?: Headers } = {}) {
    return this.request<Data>({ method: 'POST', path, body, headers });
  }
  put<Data>(path: string, body: unknown = {}, { headers }: { headers?: Headers } = {}) {
    return this.request<Data>({ method: 'PUT', path, body, headers });
  }
  patch<Data>(path: string, body: unknown = {}) {
    return this.request<Data>({ method: 'PATCH', path, body });
  }
  del<Data>(path: string, query?: Query, body: unknown = {}) {
    return this.request<Data>({ method: 'DELETE', path, query, body });
  }

  /** A text alone is the path of a GET. */
  async request<Data>(config: RequestConfig | string): Promise<ApiResult<Data> | undefined> {
    const logger = loggerRequest();
    const request = typeof config === 'string' ? { path: config } : config;
    try {
      const reply = await this.send(request, logger);
      return reply && toResult(reply, request.isForPage);
    } catch (error) {
      return void logger.errLog(error);
    }
  }

  private async send(request: RequestConfig, logger: ReturnType<typeof loggerRequest>) {
    const { tokenType = 'accessToken', onUnauthorized } = this.options;
    const isSameSession = authorizationManager.watchSession();
    const authorization = authorize(this.options);
    logger.reqLog(request);
    const reply = await this.transmit(request, authorization);
    logger.resLog(reply);
    if (reply.status === HttpStatusCode.UNAUTHORIZED) {
      if (authorization === getAuthorization(tokenType)) await onUnauthorized?.();
      return reply;
    }
    // The next person must not get what somebody before them has asked for.
    return authorization && !isSameSession() ? undefined : reply;
  }

  private async transmit(request: RequestConfig, authorization?: string): Promise<AxiosResponse> {
    const { method, path, query, body, headers } = request;
    const { tokenType, timeoutMs = longestRequestMs } = this.options;
    const transport = await loadTransport();
    return transport.request({
      method,
      url: joinUrl(this.baseUrl, path, query),
      data: body,
      headers: {
        ...(tokenType === 'none' ? undefined : commonHeaders),
        ...(authorization && { [RequestHeader.AUTHORIZATION]: authorization }),
        ...this.options.headers,
        ...headers,
      },
      timeout: timeoutMs,
      // No service wants a cookie in a header. To look for one, the library would hold every request back.
      xsrfCookieName: '',
      validateStatus: () => true,
    });
  }
}
