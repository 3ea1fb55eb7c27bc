import type { KeyValueStorage } from './keyValueStorage.types';

/** The same operations for secrets: values never lie readable on the device. Works in background runs too. */
export type SecureStorage = KeyValueStorage;
