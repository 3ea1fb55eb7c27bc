import type { AxiosResponse } from 'axios';

import { redirects } from '../../platform/device/redirects';
import { replyCache } from '../../platform/device/replyCache';
import { AcceptType, ContentType, HttpStatusCode, RequestHeader } from '../config/HttpStatusCode';
import { log, logFault } from '../utils/log';
import type { Read } from '../utils/readers';
import { authorizationManager, getAuthorization } from './authorizationManager';
import type { ApiResult, Headers, HttpClientOptions, Query, RequestConfig } from './HttpClient.types';
import { joinUrl } from './joinPath';
import { isWebPage, judgeReply, type Reply } from './judgeReply';
import { nameRequest } from './nameRequest';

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
const loggerRequest = ({ method = 'GET', path }: RequestConfig) => {
  count += 1;
  const tag = `#${count} ${method} ${nameRequest(path)}`.trim();
  return {
    reqLog: (): void => log(tag),
    resLog: ({ status }: AxiosResponse): void => log(tag, status),
    errLog: (error: unknown): void => logFault(tag, error),
  };
};

/** Signed out, most requests go out as they are; signed in without the token that it needs, none does. */
const authorize = (options: HttpClientOptions): string | undefined => {
  const { tokenType = 'accessToken', isPersonal, token } = options;
  if (token !== undefined) return token === null ? undefined : `Bearer ${token}`;
  const { accessToken, jwtToken } = authorizationManager;
  if (tokenType === 'none' || (!isPersonal && !accessToken && !jwtToken)) return undefined;
  const authorization = getAuthorization(tokenType);
  if (!authorization) throw new Error('No bearer token available');
  return authorization;
};

/** The browser and the phone name the last address of a redirect in one place, Node in another. */
const addressOf = ({ request, config }: AxiosResponse): string =>
  request?.responseURL ?? request?.res?.responseUrl ?? config.url ?? '';

const toResult = <Data>(reply: AxiosResponse): ApiResult<Data> => {
  const { status, data } = reply;
  return status >= 300 ? { status, message: data } : { status, data, arguments: addressOf(reply) };
};

/** The last argument of a call without a reader. It goes when the last caller has one. */
type Old<Data> = Promise<ApiResult<Data> | undefined>;
type New<Data> = Promise<Reply<Data>>;

const isReader = (value: unknown): value is Read<unknown> => typeof value === 'function';

/**
 * JSON over HTTP, for one base address and one kind of token. A call never fails: it gives what the service has
 * answered, and nothing when no answer came, somebody else has answered, or the person has signed out meanwhile.
 */
export class HttpClient {
  constructor(
    private readonly baseUrl: string,
    private readonly options: HttpClientOptions = {},
  ) {}

  get<Data>(path: string, read: Read<Data>, query?: Query): New<Data>;
  get<Data>(path: string, query?: Query): Old<Data>;
  get(path: string, read?: Read<unknown> | Query, query?: Query) {
    return isReader(read) ? this.ask({ path, query }, read) : this.request({ path, query: read });
  }

  post<Data>(path: string, read: Read<Data>, body?: unknown, options?: { headers?: Headers }): New<Data>;
  post<Data>(path: string, body?: unknown, options?: { headers?: Headers }): Old<Data>;
  post(path: string, ...rest: unknown[]) {
    return this.write('POST', path, rest);
  }

  put<Data>(path: string, read: Read<Data>, body?: unknown, options?: { headers?: Headers }): New<Data>;
  put<Data>(path: string, body?: unknown, options?: { headers?: Headers }): Old<Data>;
  put(path: string, ...rest: unknown[]) {
    return this.write('PUT', path, rest);
  }

  patch<Data>(path: string, read: Read<Data>, body?: unknown): New<Data>;
  patch<Data>(path: string, body?: unknown): Old<Data>;
  patch(path: string, ...rest: unknown[]) {
    return this.write('PATCH', path, rest);
  }

  del<Data>(path: string, read: Read<Data>, query?: Query, body?: unknown): New<Data>;
  del<Data>(path: string, query?: Query, body?: unknown): Old<Data>;
  del(path: string, ...rest: unknown[]) {
    const [read, query, body = {}] = isReader(rest[0]) ? rest : [undefined, ...rest];
    const config = { method: 'DELETE', path, query: query as Query, body } as const;
    return isReader(read) ? this.ask(config, read) : this.request(config);
  }

  private write(method: 'POST' | 'PUT' | 'PATCH', path: string, rest: unknown[]) {
    const [read, body = {}, options] = isReader(rest[0]) ? rest : [undefined, ...rest];
    const config = { method, path, body, headers: (options as { headers?: Headers } | undefined)?.headers };
    return isReader(read) ? this.ask(config, read) : this.request(config);
  }

  /** What the service has said. `read` brings the body of a success into shape. */
  async ask<Data>(request: RequestConfig, read: Read<Data>): New<Data> {
    const reply = await this.exchange(request);
    if (!reply) return { fate: 'unknown' };
    return judgeReply({ status: reply.status, data: reply.data, address: addressOf(reply) }, read);
  }

  /** A text alone is the path of a GET. */
  async request<Data>(config: RequestConfig | string): Old<Data> {
    const reply = await this.exchange(typeof config === 'string' ? { path: config } : config);
    return reply && toResult<Data>(reply);
  }

  private async exchange(request: RequestConfig): Promise<AxiosResponse | undefined> {
    const logger = loggerRequest(request);
    try {
      return await this.send(request, logger);
    } catch (error) {
      return void logger.errLog(error);
    }
  }

  private async send(request: RequestConfig, logger: ReturnType<typeof loggerRequest>) {
    const { tokenType = 'accessToken', onUnauthorized } = this.options;
    const isSameSession = authorizationManager.watchSession();
    const authorization = authorize(this.options);
    logger.reqLog();
    const reply = await this.transmit(request, authorization);
    logger.resLog(reply);
    // Before anybody is signed out: somebody else's page says nothing about the person, whatever its status.
    if (isWebPage(reply.data) && !request.isForPage) return undefined;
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
      // Nobody else gets the person's identity.
      ...(this.options.headers?.[RequestHeader.IDENTITY_TOKEN] && redirects.refused),
      // No service wants a cookie in a header. To look for one, the library would hold every request back.
      xsrfCookieName: '',
      validateStatus: () => true,
    });
  }
}
