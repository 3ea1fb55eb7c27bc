/** The application enters its keys here (`declare module`), so that a misspelled one fails the type check. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface KnownKeys {}

/** The last ones are the phone layer's own. */
export type StorageKey = KnownKeys[keyof KnownKeys] | '@NOTIFICATION_PERMISSION_ASKED' | 'FILE_KEY';

export type StorageEntries = Readonly<Partial<Record<StorageKey, string>>>;

/** Texts under text keys. Absent is null; a failing operation rejects. */
export interface KeyValueStorage {
  get(key: StorageKey): Promise<string | null>;
  set(key: StorageKey, value: string): Promise<void>;
  remove(key: StorageKey): Promise<void>;
}

export interface PlainStorage extends KeyValueStorage {
  /** All of them or none, also when the application ends meanwhile. */
  setAll(entries: StorageEntries): Promise<void>;
}
