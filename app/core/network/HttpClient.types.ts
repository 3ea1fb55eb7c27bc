import type { RequestFailure } from './HttpClient';

/** What the services get for a request. Without a reply there is none: test the result before reading it. */
export interface ApiResult<Data = unknown> {
  status: number;
  /** The reply's body, of a refusal, too: read it as `Data` after a success only. */
  data?: Data;
  /** After a success: the address that answered in the end. It can hold tokens and stays out of the log. */
  arguments?: string;
  /** The self-service portal's body of a refusal. */
  message?: unknown;
}

/** The token store's accessor that authorises a request. */
export type TokenKind = 'accessToken' | 'jwtToken' | 'rivoToken' | 'riskLine';
export type Headers = Record<string, string>;
/** Raw values: the client encodes them. A list repeats its key, a record a gives a[b]. */
export type Query = Readonly<Record<string, unknown>>;

export interface RequestConfig {
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  path: string;
  query?: Query;
  body?: unknown;
  headers?: Headers;
}

export interface HttpRequest extends RequestConfig {
  headers: Headers;
  /** Headers that all clients send; those of the client win. */
  commonHeaders: Headers;
  tokenType?: TokenKind;
}

export interface HttpReply {
  status: number;
  data: unknown;
  /** The address that answered in the end, after redirects. */
  url: string;
}

export type RequestStep = (request: HttpRequest) => HttpRequest;
export type SuccessStep = (reply: HttpReply) => unknown;
/** Gives the result of a failed request, or throws to make the call fail. */
export type FailureStep = (failure: RequestFailure) => unknown;

export interface HttpClientOptions {
  /** Replaces the default headers as a whole. */
  headers?: Headers;
  tokenType?: TokenKind;
  /** After this long without a reply there is none. Without it a request waits as long as the phone lets it. */
  timeoutMs?: number;
  /** The client's steps; they never go out as a query. */
  params?: {
    requestInterceptor?: RequestStep;
    responseInterceptors?: readonly [SuccessStep, FailureStep];
  };
}

/** A client whose steps turn every outcome into an `ApiResult`; without a reply into nothing. */
export interface ResultClient {
  get<Data>(path: string, query?: Query): Promise<ApiResult<Data> | undefined>;
  post<Data>(
    path: string,
    body?: unknown,
    config?: { headers?: Headers },
  ): Promise<ApiResult<Data> | undefined>;
  put<Data>(
    path: string,
    body?: unknown,
    config?: { headers?: Headers },
  ): Promise<ApiResult<Data> | undefined>;
  patch<Data>(path: string, body?: unknown): Promise<ApiResult<Data> | undefined>;
  del<Data>(path: string, query?: Query, body?: unknown): Promise<ApiResult<Data> | undefined>;
  request<Data>(config: RequestConfig | string): Promise<ApiResult<Data> | undefined>;
}
