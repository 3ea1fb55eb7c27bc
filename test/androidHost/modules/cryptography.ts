/*
 * Serves random values and digests from Node's crypto; results in bytes are written into the array
 * that the caller passes in.
 */
import { createHash, randomFillSync, randomUUID } from 'node:crypto';

import type { Modules } from '../run/modules.types';

export const cryptographyModules = (): Modules => ({
  expo: {
    ExpoCrypto: {
      randomUUID,
      getRandomValues: (bytes: Uint8Array) => void randomFillSync(bytes),
      digest: (_algorithm: string, result: Uint8Array, data: Uint8Array) =>
        result.set(createHash('sha256').update(data).digest()),
    },
  },
});
