const algorithm = 'AES-GCM';
const nonceLength = 12;
const store = 'keys';
const keyName = 'secure-storage';

const toPromise = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const openDatabase = (): Promise<IDBDatabase> => {
  const request = indexedDB.open('phone', 1);
  request.onupgradeneeded = () => request.result.createObjectStore(store);
  return toPromise(request);
};

const readKey = async (keys: IDBObjectStore): Promise<CryptoKey | undefined> =>
  (await toPromise(keys.get(keyName))) as CryptoKey | undefined;

/** Of two tabs that make a key at once, the first one's stays. */
const makeKey = async (database: IDBDatabase): Promise<CryptoKey> => {
  const settings = { name: algorithm, length: 256 };
  const fresh = await crypto.subtle.generateKey(settings, false, ['encrypt', 'decrypt']);
  const keys = database.transaction(store, 'readwrite').objectStore(store);
  const known = await readKey(keys);
  if (!known) await toPromise(keys.put(fresh, keyName));
  return known ?? fresh;
};

/** The key never leaves the browser's key store. */
const loadKey = async (): Promise<CryptoKey> => {
  const database = await openDatabase();
  const known = await readKey(database.transaction(store).objectStore(store));
  const key = known ?? (await makeKey(database));
  database.close();
  return key;
};

let loading: Promise<CryptoKey> | undefined;
const secretKey = (): Promise<CryptoKey> => {
  loading ??= loadKey().catch((error: unknown) => {
    loading = undefined;
    throw error;
  });
  return loading;
};

const toText = (bytes: Uint8Array): string =>
  btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
const toBytes = (text: string) => Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

/** The name is sealed in: a value can't be moved below another name. */
const settings = (name: string, iv: Uint8Array<ArrayBuffer>) => ({
  name: algorithm,
  iv,
  additionalData: new TextEncoder().encode(name),
});

const seal = async (name: string, plain: BufferSource) => {
  const nonce = crypto.getRandomValues(new Uint8Array(nonceLength));
  return [nonce, await crypto.subtle.encrypt(settings(name, nonce), await secretKey(), plain)] as const;
};

export const sealSecret = async (name: string, value: string): Promise<string> => {
  const [nonce, sealed] = await seal(name, new TextEncoder().encode(value));
  return `${toText(nonce)}.${toText(new Uint8Array(sealed))}`;
};

export const sealFile = async (name: string, content: Blob): Promise<Blob> =>
  new Blob([...(await seal(name, await content.arrayBuffer()))], { type: content.type });

export const openFile = async (name: string, sealed: Blob): Promise<Blob> => {
  const nonce = new Uint8Array(await sealed.slice(0, nonceLength).arrayBuffer());
  const rest = await sealed.slice(nonceLength).arrayBuffer();
  const plain = await crypto.subtle.decrypt(settings(name, nonce), await secretKey(), rest);
  return new Blob([plain], { type: sealed.type });
};

/** Null when the key is gone: the value can't be read by anybody any more. */
export const openSecret = async (name: string, text: string): Promise<string | null> => {
  const [nonce = '', sealed = ''] = text.split('.');
  const key = await secretKey();
  try {
    const plain = await crypto.subtle.decrypt(settings(name, toBytes(nonce)), key, toBytes(sealed));
    return new TextDecoder().decode(plain);
  } catch {
    return null;
  }
};
