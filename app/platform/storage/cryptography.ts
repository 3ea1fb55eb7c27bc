/*
 * Takes random bytes and SHA-256 from expo-crypto, and wraps the digest's buffer as a
 * `Uint8Array`.
 */
import { CryptoDigestAlgorithm, digest, getRandomBytes } from 'expo-crypto';

import type { Cryptography } from './cryptography.types';

export const cryptography: Cryptography = {
  randomBytes: (count) => getRandomBytes(count),
  sha256: async (bytes) => new Uint8Array(await digest(CryptoDigestAlgorithm.SHA256, new Uint8Array(bytes))),
};
