import type { KeyValueStorage } from './keyValueStorage.types';

/**
 * The same operations for secrets: values never lie readable on the device. Works in background runs too. A value that
 * the phone can't decipher any more, as after a restore from a backup, counts as absent.
 */
export type SecureStorage = KeyValueStorage;
