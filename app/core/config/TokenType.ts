/** Names of the token store's accessors; without one a client sends the access token. */
export const TokenType = Object.freeze({
  RIVO_TOKEN: 'rivoToken',
  JWT_TOKEN: 'jwtToken',
} as const);
export type TokenType = (typeof TokenType)[keyof typeof TokenType];
