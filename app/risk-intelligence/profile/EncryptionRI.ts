import { gcm } from '@noble/ciphers/aes.js';
import { bytesToUtf8, concatBytes, utf8ToBytes } from '@noble/ciphers/utils.js';

import { cryptography } from '../../platform/storage/cryptography';

const nonceLength = 12;

const toBase64 = (bytes: Uint8Array): string =>
  btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
const fromBase64 = (text: string): Uint8Array =>
  Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

/** As long as the cipher wants it, whatever form the service gives its key. */
const readKey = (contentKey: string): Promise<Uint8Array> => cryptography.sha256(utf8ToBytes(contentKey));

/**
 * The cipher of the location reports, AES-256-GCM: a text is nonce, ciphertext and tag in base64. The
 * service and the native monitor of iOS read and write the same form.
 */
export const EncryptionRI = {
  encryptRIData: async (contentKey: string, text: string): Promise<string> => {
    const nonce = cryptography.randomBytes(nonceLength);
    const sealed = gcm(await readKey(contentKey), nonce).encrypt(utf8ToBytes(text));
    return toBase64(concatBytes(nonce, sealed));
  },
  /** Rejects a text that was changed, or enciphered with another key. */
  decryptRIData: async (contentKey: string, text: string): Promise<string> => {
    const bytes = fromBase64(text);
    const cipher = gcm(await readKey(contentKey), bytes.subarray(0, nonceLength));
    return bytesToUtf8(cipher.decrypt(bytes.subarray(nonceLength)));
  },
};
