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
