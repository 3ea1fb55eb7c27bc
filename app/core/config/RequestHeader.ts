/**
 * Frozen spellings of HTTP header names, typed as literal texts.
 */
export const RequestHeader = Object.freeze({
  ACCEPT: 'Accept',
  CONTENT_TYPE: 'Content-Type',
  AUTHORIZATION: 'Authorization',
  X_VERSION: 'X-VERSION',
  IDENTITY_TOKEN: 'Identity-Token',
} as const);
