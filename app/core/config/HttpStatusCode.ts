export const HttpStatusCode = Object.freeze({
  SUCCESS: 200,
  SUCCESS_WITH_CREATED: 201,
  SUCCESS_WITH_NO_RESPONSE: 204,
  BAD_REQUEST: 400,
  UNAUTHORIZED: 401,
  FORBIDDEN: 403,
  NOT_FOUND: 404,
  CONFLICT: 409,
  UNSUPPORTED_MEDIA_TYPE: 415,
  NO_NETWORK_CONNECTION: 420,
  TOO_MANY_REQUEST: 429,
  INTERNAL_SERVER_ERROR: 500,
} as const);
export type HttpStatusCode = (typeof HttpStatusCode)[keyof typeof HttpStatusCode];

export const AcceptType = Object.freeze({
  JSON: 'application/json',
} as const);

export const ContentType = Object.freeze({
  JSON: 'application/json',
} as const);

export const RequestHeader = Object.freeze({
  ACCEPT: 'Accept',
  CONTENT_TYPE: 'Content-Type',
  AUTHORIZATION: 'Authorization',
  X_VERSION: 'X-VERSION',
  IDENTITY_TOKEN: 'Identity-Token',
} as const);

/** Names of the token store's accessors; without one a client sends the access token. */
export const TokenType = Object.freeze({
  RIVO_TOKEN: 'rivoToken',
  JWT_TOKEN: 'jwtToken',
} as const);
export type TokenType = (typeof TokenType)[keyof typeof TokenType];

export const QueryParams = Object.freeze({
  JailBroken: 'jailbroken',
} as const);
