import { keyValueStorage } from '../../platform/keyValueStorage';
import { log } from '../utils/log';

/**
 * The record or list under a key. A text that can't be read counts as absent: one damaged entry must not
 * keep a person out. Pass `secureStorage` for a key that lives there.
 */
export const readStoredJson = async <Value>(
  key: string,
  storage: { get(key: string): Promise<string | null> } = keyValueStorage,
): Promise<Value | undefined> => {
  const text = await storage.get(key);
  if (!text) return undefined;
  try {
    return (JSON.parse(text) as Value | null) ?? undefined;
  } catch {
    log('STORAGE', 'unreadable entry', key);
    return undefined;
  }
};
