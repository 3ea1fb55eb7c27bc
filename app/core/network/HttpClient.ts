import type { AxiosResponse, AxiosStatic } from 'axios';

import { redirects } from '../../platform/device/redirects';
import { replyCache } from '../../platform/device/replyCache';
import { AcceptType, ContentType, HttpStatusCode, RequestHeader } from '../config/HttpStatusCode';
import { log, logFault } from '../utils/log';
import type { Read } from '../utils/readers';
import { authorizationManager, getAuthorization } from './authorizationManager';
import type { Headers, HttpClientOptions, Query, RequestConfig } from './HttpClient.types';
import { joinUrl } from './joinPath';
import { isWebPage, judgeReply, type Reply } from './judgeReply';
import { nameRequest } from './nameRequest';
import { hearServiceTime } from './serviceClock';

let transport: AxiosStatic | undefined;

/** The HTTP library. The first picture of a signed-out start needs no request, so it doesn't wait for it. */
export const loadTransport = async () => (transport ??= (await import('axios')).default);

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
  const tag = `#${count}`;
  const name = `${method} ${nameRequest(path)}`.trim();
  return {
    reqLog: (): void => log(`${tag} req`, name),
    resLog: ({ status }: AxiosResponse): void => log(`${tag} res`, status, name),
    errLog: (error: unknown): void => logFault(`${tag} res ${name}`, error),
    /** Why a reply counts as none, whatever its status. */
    unusedLog: (reason: string): void => log(`${tag} unused,`, reason, name),
  };
};

type Logger = ReturnType<typeof loggerRequest>;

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

type WriteOptions = Pick<RequestConfig, 'headers'>;

/** How far a request has got. */
interface Journey {
  /** Something of what it is to bring may have reached somebody. */
  hasLeft: boolean;
  /** It goes out once more, with a newer token. */
  isSecond?: true;
}

/**
 * JSON over HTTP, for one base address and one kind of token. A call never fails. Its fate is unknown, too, when somebody
 * else has answered, or the person has signed out meanwhile.
 */
export class HttpClient {
  constructor(
    private readonly baseUrl: string,
    private readonly options: HttpClientOptions = {},
  ) {}

  get<Data>(path: string, read: Read<Data>, query?: Query): Promise<Reply<Data>> {
    return this.request({ path, query }, read);
  }

  post<Data>(path: string, read: Read<Data>, body: unknown = {}, { headers }: WriteOptions = {}) {
    return this.request({ method: 'POST', path, body, headers }, read);
  }

  put<Data>(path: string, read: Read<Data>, body: unknown = {}, { headers }: WriteOptions = {}) {
    return this.request({ method: 'PUT', path, body, headers }, read);
  }

  patch<Data>(path: string, read: Read<Data>, body: unknown = {}) {
    return this.request({ method: 'PATCH', path, body }, read);
  }

  del<Data>(path: string, read: Read<Data>, query?: Query, body: unknown = {}) {
    return this.request({ method: 'DELETE', path, query, body }, read);
  }

  /** What the service has said. `read` brings the body of a success into shape. */
  async request<Data>(config: RequestConfig, read: Read<Data>): Promise<Reply<Data>> {
    const logger = loggerRequest(config);
    const journey = this.setOut(config);
    const reply = await this.exchange(config, logger, journey);
    if (!reply) return { fate: 'unknown', ...(!journey.hasLeft && { hasStayed: true }) };
    const { status, data } = reply;
    const judged = judgeReply({ status, data, address: addressOf(reply) }, read);
    if (judged.fate === 'unknown' && status < 300) logger.unusedLog('unreadable');
    return judged;
  }

  private get isGuarded(): boolean {
    return Boolean(this.options.headers?.[RequestHeader.IDENTITY_TOKEN]);
  }

  /** Of a request that follows no redirect nobody tells how far it gets: it counts as gone. */
  private setOut({ body }: RequestConfig): Journey {
    return { hasLeft: body === undefined || this.isGuarded };
  }

  private async exchange(
    request: RequestConfig,
    logger: Logger,
    journey: Journey,
  ): Promise<AxiosResponse | undefined> {
    try {
      return await this.send(request, logger, journey);
    } catch (error) {
      return void logger.errLog(error);
    }
  }

  private async send(
    request: RequestConfig,
    logger: Logger,
    journey: Journey,
  ): Promise<AxiosResponse | undefined> {
    const { tokenType = 'accessToken', token, onUnauthorized } = this.options;
    const isSameSession = authorizationManager.watchSession();
    const authorization = authorize(this.options);
    logger.reqLog();
    const reply = await this.transmit(request, authorization, journey);
    logger.resLog(reply);
    // Before anybody is signed out: somebody else's page says nothing about the person, whatever its status.
    if (isWebPage(reply.data) && !request.isForPage) return void logger.unusedLog('a web page');
    if (reply.status === HttpStatusCode.UNAUTHORIZED) {
      if (authorization === getAuthorization(tokenType)) await onUnauthorized?.();
      const next = token === undefined && isSameSession() ? getAuthorization(tokenType) : undefined;
      const isRenewed = authorization !== undefined && next !== undefined && next !== authorization;
      // The same person has another token by now: what the old one was refused goes out again, once.
      if (!isRenewed || journey.isSecond) return reply;
      Object.assign(journey, this.setOut(request), { isSecond: true });
      return this.send(request, logger, journey);
    }
    // The next person must not get what somebody before them has asked for.
    return authorization && !isSameSession() ? undefined : reply;
  }

  private async transmit(
    request: RequestConfig,
    authorization: string | undefined,
    journey: Journey,
  ): Promise<AxiosResponse> {
    const { method, path, query, body, headers } = request;
    const { tokenType, timeoutMs = longestRequestMs } = this.options;
    const transport = await loadTransport();
    const sentAt = Date.now();
    const reply = await transport.request({
      method,
      url: joinUrl(this.baseUrl, path, query),
      data: body,
      headers: {
        ...(tokenType === 'none' ? replyCache.headersPastOthers : commonHeaders),
        ...(authorization && { [RequestHeader.AUTHORIZATION]: authorization }),
        ...this.options.headers,
        ...headers,
      },
      timeout: timeoutMs,
      // Phone and browser tell of the first byte that goes out, and of none without a way to the service.
      ...(!journey.hasLeft && { onUploadProgress: () => void (journey.hasLeft = true) }),
      // Nobody else gets the person's identity.
      ...(this.isGuarded && redirects.refused),
      // No service wants a cookie in a header. To look for one, the library would hold every request back.
      xsrfCookieName: '',
      validateStatus: () => true,
    });
    if (tokenType !== 'none') hearServiceTime(reply.headers?.date, sentAt);
    return reply;
  }
}
