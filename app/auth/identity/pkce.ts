import { cryptography } from '../../platform/storage/cryptography';

/** 56 letters that only this sign-in knows. */
export const createCodeVerifier = (): string =>
  Array.from(cryptography.randomBytes(28), (byte) => byte.toString(16).padStart(2, '0')).join('');

const toUrlBase64 = (bytes: Uint8Array): string =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replace(/=+$/, '');

/** What the identity service may know of the verifier before it gives a token for it. */
export const createCodeChallenge = async (verifier: string): Promise<string> =>
  toUrlBase64(await cryptography.sha256(Uint8Array.from(verifier, (letter) => letter.charCodeAt(0))));
