/**
 * Random bytes and SHA-256 for phone and browser alike; a digest has 32 bytes.
 */
export interface Cryptography {
  randomBytes(count: number): Uint8Array;
  sha256(bytes: Uint8Array): Promise<Uint8Array>;
}
