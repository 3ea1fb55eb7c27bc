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
  /** The answer is a page for people. Elsewhere such a one comes from somebody in the service's place. */
  isForPage?: boolean;
}

export interface HttpClientOptions {
  /** Sent beside those that every service gets. */
  headers?: Headers;
  /** "none" is for outside services: nothing of the person reaches them, and none of the headers that every service gets. */
  tokenType?: TokenKind | 'none';
  /** Somebody is about to sign in, or to leave: this goes out in place of what the phone holds; null: nothing does. */
  token?: string | null;
  /** Sends nothing while nobody is signed in. */
  isPersonal?: boolean;
  timeoutMs?: number;
  /** Runs before the caller learns that the current session was refused. */
  onUnauthorized?: () => void | Promise<void>;
}
