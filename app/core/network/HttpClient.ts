import type { AxiosError, AxiosResponse } from 'axios';

import { AcceptType, ContentType, RequestHeader } from '../config/HttpStatusCode';
import { authorizationManager } from './authorizationManager';
import { getAuthorization, handleRequestInterception } from './handleRequestInterception';
import type {
  FailureStep,
  Headers,
  HttpClientOptions,
  HttpReply,
  HttpRequest,
  Query,
  RequestConfig,
  SuccessStep,
} from './HttpClient.types';
import { joinUrl } from './joinPath';
import { loggerRequest } from './loggerRequest';

/** The HTTP library. The first picture of a signed-out start needs no request, so it doesn't wait for it. */
export const loadTransport = () => import('axios').then(({ default: axios }) => axios);

/** "former": the request carried another token than the present one, or one that is gone. */
export type RequestSession = 'present' | 'former' | 'none';

interface FailureFacts {
  /** The number of the request in the log. */
  number: number;
  response?: HttpReply;
  session: RequestSession;
}

/** A reply with an error status, or no reply at all. Carries no header and no token. */
export class RequestFailure extends Error {
  readonly number: number;
  readonly response: HttpReply | undefined;
  readonly session: RequestSession;

  constructor(message: string, { number, response, session }: FailureFacts) {
    super(message);
    this.name = 'RequestFailure';
    this.number = number;
    this.response = response;
    this.session = session;
  }
}

const commonHeaders: Headers = { [RequestHeader.CONTENT_TYPE]: ContentType.JSON };
const defaultHeaders: Headers = {
  [RequestHeader.ACCEPT]: AcceptType.JSON,
  [RequestHeader.CONTENT_TYPE]: ContentType.JSON,
};

const handleResponseInterception: SuccessStep = ({ data }) => data;
const handleResponseErrorInterception: FailureStep = (failure) => {
  loggerRequest(failure.number).errLog(failure);
  throw failure;
};

/** The browser and the phone name the last address of a redirect in one place, Node in another. */
const toReply = ({ status, data, request, config }: AxiosResponse<unknown>): HttpReply => ({
  status,
  data,
  url: request?.responseURL ?? request?.res?.responseUrl ?? config.url ?? '',
});

const getSession = ({ headers, tokenType }: HttpRequest): RequestSession => {
  if (!tokenType) return 'none';
  const sent = headers[RequestHeader.AUTHORIZATION];
  if (sent !== getAuthorization(tokenType)) return 'former';
  return sent ? 'present' : 'none';
};

/** The reply comes after the end of the session that asked: the next person must not get it. */
const isForeign = ({ headers }: HttpRequest, sessionNumber: number): boolean =>
  RequestHeader.AUTHORIZATION in headers && sessionNumber !== authorizationManager.sessionNumber;

/**
 * JSON over HTTP, for one base address and one kind of token. Each call ends with what the client's steps
 * make of the outcome: without steps of its own, the body of a success, and a thrown `RequestFailure`.
 */
export class HttpClient {
  constructor(
    private readonly baseUrl = '',
    private readonly options: HttpClientOptions = {},
  ) {}

  get<Result>(path: string, query: Query = {}): Promise<Result> {
    return this.request({ method: 'GET', path, query });
  }
  post<Result>(path: string, body: unknown = {}, { headers }: { headers?: Headers } = {}): Promise<Result> {
    return this.request({ method: 'POST', path, body, headers });
  }
  put<Result>(path: string, body: unknown = {}, { headers }: { headers?: Headers } = {}): Promise<Result> {
    return this.request({ method: 'PUT', path, body, headers });
  }
  patch<Result>(path: string, body: unknown = {}): Promise<Result> {
    return this.request({ method: 'PATCH', path, body });
  }
  del<Result>(path: string, query: Query = {}, body: unknown = {}): Promise<Result> {
    return this.request({ method: 'DELETE', path, query, body });
  }

  /** A text alone is the path of a GET. */
  async request<Result>(config: RequestConfig | string): Promise<Result> {
    const [onSuccess, onFailure] = this.options.params?.responseInterceptors ?? [
      handleResponseInterception,
      handleResponseErrorInterception,
    ];
    const outcome = await this.send(typeof config === 'string' ? { path: config } : config);
    return (
      outcome instanceof RequestFailure ? await onFailure(outcome) : await onSuccess(outcome)
    ) as Result;
  }

  private async send(config: RequestConfig): Promise<HttpReply | RequestFailure> {
    const logger = loggerRequest();
    const { sessionNumber } = authorizationManager;
    let request = this.describe(config);
    try {
      request = (this.options.params?.requestInterceptor ?? handleRequestInterception)(request);
      logger.reqLog(request);
      const reply = toReply(await this.transmit(request));
      logger.resLog(reply);
      if (isForeign(request, sessionNumber)) throw new Error('The person who asked has signed out');
      return reply;
    } catch (error) {
      const { message, response: reply } = error as AxiosError;
      const response = reply && toReply(reply);
      return new RequestFailure(message, { number: logger.number, response, session: getSession(request) });
    }
  }

  private describe({ headers, ...config }: RequestConfig): HttpRequest {
    return {
      method: 'GET',
      ...config,
      headers: { ...(this.options.headers ?? defaultHeaders), ...headers },
      commonHeaders,
      tokenType: this.options.tokenType ?? 'accessToken',
    };
  }

  private async transmit({ method, path, query, body, headers, commonHeaders: common }: HttpRequest) {
    const url = joinUrl(this.baseUrl, path, query);
    const transport = await loadTransport();
    const { timeoutMs: timeout } = this.options;
    return transport.request<unknown>({
      method,
      url,
      data: body,
      headers: { ...common, ...headers },
      timeout,
    });
  }
}
