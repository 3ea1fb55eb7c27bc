/*
 * Does the same with Web Crypto: `getRandomValues` throws above 65,536 bytes, and `crypto.subtle`
 * needs a secure context.
 */
import type { Cryptography } from './cryptography.types';

export const cryptography: Cryptography = {
  randomBytes: (count) => crypto.getRandomValues(new Uint8Array(count)),
  sha256: async (bytes) => new Uint8Array(await crypto.subtle.digest('SHA-256', new Uint8Array(bytes))),
};
