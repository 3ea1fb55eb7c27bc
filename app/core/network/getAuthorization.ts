import { TokenType } from '../config/TokenType';
import { authorizationManager } from './authorizationManager';
import type { TokenKind } from './HttpClient.types';

/** The value of the Authorization header for a kind of token, when the store holds one. */
export const getAuthorization = (tokenType: TokenKind): string | undefined => {
  const token = authorizationManager[tokenType];
  if (!token) return undefined;
  return `${tokenType === TokenType.RIVO_TOKEN ? 'RivoTok1' : 'Bearer'} ${token}`;
};
