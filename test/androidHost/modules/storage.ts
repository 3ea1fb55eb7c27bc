/*
 * Keeps settings, secrets and files in the collections of `device`. They belong to the device and
 * not to these modules, so what was written is still there when the modules are made again for the
 * same device. Settings answer through callbacks, secrets through promises, and files through
 * objects that look up their address in a shared set.
 */
import type { Host } from '../run/createHost';
import { SharedObject } from '../run/expoClasses';
import type { Modules } from '../run/modules.types';

/**
 * Node's order, with the error first; here it is null each time.
 */
type Callback = (error: null, result?: unknown) => void;

const home = 'file:///data/user/0/application/';

const fileClasses = ({ device: { files }, engine }: Host) => {
  /** Only that it is there: nobody here reads what a file holds. */
  class Place extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }
    get exists(): boolean {
      return files.has(this.uri);
    }
    validatePath(): void {}
    create(): void {
      files.add(this.uri);
    }
    delete(): void {
      [...files].filter((uri) => uri.startsWith(this.uri)).forEach((uri) => files.delete(uri));
    }
    listAsRecords(): unknown {
      // The slash keeps out the folder itself and neighbours whose names merely begin alike: for
      // "a/b" it finds "a/b/c" but not "a/bc".
      const found = [...files].filter((uri) => uri.startsWith(`${this.uri}/`));
      return engine.receive(found.map((uri) => ({ uri, isDirectory: false })));
    }
  }
  // Each name gets a class of its own, so that whatever is added to one prototype doesn't appear
  // on the other.
  return { FileSystemFile: class extends Place {}, FileSystemDirectory: class extends Place {} };
};

/** Settings and secrets that stay on the phone. */
export const storageModules = (host: Host): Modules => {
  const { stored, secrets } = host.device;
  return {
    react: {
      RNCAsyncStorage: {
        // Answers in the order of the keys and leaves none out: asked for "a" and "b" when only
        // "a" is stored as "1", it gives [["a", "1"], ["b", null]].
        multiGet: (keys: string[], callback: Callback) =>
          callback(
            null,
            keys.map((key) => [key, stored.get(key) ?? null]),
          ),
        multiSet: (entries: [string, string][], callback: Callback) => {
          // When a key occurs twice, the later entry wins.
          entries.forEach(([key, value]) => stored.set(key, value));
          callback(null);
        },
        multiRemove: (keys: string[], callback: Callback) => {
          keys.forEach((key) => stored.delete(key));
          callback(null);
        },
        getAllKeys: (callback: Callback) => callback(null, [...stored.keys()]),
        clear: (callback: Callback) => {
          stored.clear();
          callback(null);
        },
      },
    },
    expo: {
      FileSystem: {
        documentDirectory: `${home}files/`,
        cacheDirectory: `${home}cache/`,
        bundleDirectory: 'asset:///',
        ...fileClasses(host),
      },
      ExpoSecureStore: {
        getValueWithKeyAsync: (key: string) => Promise.resolve(secrets.get(key) ?? null),
        // The value comes before the key, the reverse of `Map.set`. `void` drops the map that
        // `set` returns, so the promise resolves with undefined.
        setValueWithKeyAsync: (value: string, key: string) => Promise.resolve(void secrets.set(key, value)),
        deleteValueWithKeyAsync: (key: string) => Promise.resolve(void secrets.delete(key)),
      },
    },
  };
};
