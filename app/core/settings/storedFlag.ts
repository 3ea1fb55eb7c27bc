import { keyValueStorage } from '../../platform/keyValueStorage';

/** A stored flag is on only when its text is exactly "true". */
export const storedFlag = {
  read: async (key: string): Promise<boolean> => (await keyValueStorage.get(key)) === 'true',
  write: (key: string, isOn: boolean): Promise<void> => keyValueStorage.set(key, isOn ? 'true' : 'false'),
};
