import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { secureStorage } from '../../platform/storage/secureStorage';
import { Constants } from '../config/Constants';
import { StorageKeys } from '../config/StorageKeys';
import { attempt } from '../utils/attempt';
import { createLock } from '../utils/createLock';
import type { TokenKind } from './HttpClient.types';

const storedKeys = [
  StorageKeys.JWT,
  StorageKeys.ACCESS_TOKEN,
  StorageKeys.REFRESH_TOKEN,
  StorageKeys.DEVICE_TOKEN,
  StorageKeys.RIVO_TOKEN,
  StorageKeys.RISK_LINE,
] as const;
export type TokenKey = (typeof storedKeys)[number];

/** The push token and the provider's key belong to the phone, not to the person. */
const keysOfSession = [
  StorageKeys.JWT,
  StorageKeys.ACCESS_TOKEN,
  StorageKeys.REFRESH_TOKEN,
  StorageKeys.RIVO_TOKEN,
] as const;
export type SessionTokens = Partial<Record<(typeof keysOfSession)[number], string>>;

const formerlyReadable = [...storedKeys, StorageKeys.ACCOUNT_LIST, StorageKeys.RI.CONTENT_KEY] as const;

/** Earlier versions kept them in plain storage: whoever updates stays signed in, and nothing stays readable. */
const hideSecret = async (key: (typeof formerlyReadable)[number]): Promise<void> => {
  const readable = await keyValueStorage.get(key);
  if (readable === null) return;
  if (readable && !(await secureStorage.get(key))) await secureStorage.set(key, readable);
  await keyValueStorage.remove(key);
};

/** The token store: reads from memory, keeps every token in the phone's secure storage. */
class AuthorizationManager {
  private readonly tokenStorage = new Map<TokenKey, string>();
  /** Keys that were written or removed in this run: what storage held before is out of date. */
  private readonly changed = new Set<TokenKey>();
  private restoring: Promise<void> | undefined;
  private endedSessions = 0;
  /** One write at a time: a slow one could otherwise bring back a token that was removed after it. */
  private readonly writes = createLock();

  get jwtToken(): string | undefined {
    return this.tokenStorage.get(StorageKeys.JWT);
  }
  get accessToken(): string | undefined {
    return this.tokenStorage.get(StorageKeys.ACCESS_TOKEN);
  }
  get refreshToken(): string | undefined {
    return this.tokenStorage.get(StorageKeys.REFRESH_TOKEN);
  }
  get deviceToken(): string | undefined {
    return this.tokenStorage.get(StorageKeys.DEVICE_TOKEN);
  }
  get rivoToken(): string | undefined {
    return this.tokenStorage.get(StorageKeys.RIVO_TOKEN);
  }
  /** Risk intelligence has its own token, which may outlive the identity, or will give one for the identity. */
  get hasRiskAccess(): boolean {
    return (this.rivoToken ?? this.jwtToken) !== undefined;
  }
  get riskLine(): string | undefined {
    return this.tokenStorage.get(StorageKeys.RISK_LINE);
  }

  /** Another one after every sign-in and sign-out: a reply that comes later belongs to nobody here. */
  get sessionNumber(): number {
    return this.endedSessions;
  }

  /**
   * Returns a test whether the session of now still runs. Another sign-in ends it, too, also one of the same person.
   * `HttpClient` drops replies to a session that has ended, so this is for what else takes its time.
   */
  watchSession(): () => boolean {
    const { sessionNumber } = this;
    return () => this.sessionNumber === sessionNumber;
  }

  /** Reads storage once in a run, however many callers wait for it. Never fails: a damaged token is none. */
  restoreStorage(): Promise<void> {
    this.restoring ??= this.restore();
    return this.restoring;
  }

  setToken(key: TokenKey, value: string): Promise<void> {
    this.changed.add(key);
    this.tokenStorage.set(key, value);
    return this.writes.run(() => secureStorage.set(key, value));
  }

  /**
   * Requests get it, and the phone keeps nothing of it: somebody registers, and isn't signed in by that. Without one it is
   * taken back.
   */
  lendIdentity(identity?: string): void {
    if (identity) this.tokenStorage.set(StorageKeys.JWT, identity);
    else this.tokenStorage.delete(StorageKeys.JWT);
  }

  removeToken(key: TokenKey): Promise<void> {
    this.changed.add(key);
    this.tokenStorage.delete(key);
    return this.writes.run(() => secureStorage.remove(key));
  }

  /** Forgets the session. */
  clearAll(): Promise<void> {
    return this.changeSession({});
  }

  /**
   * Another session begins, with these tokens alone: at once for requests, and on the phone when this has ended. Every
   * token is tried, also when the write of another one fails.
   */
  async changeSession(tokens: SessionTokens): Promise<void> {
    this.endedSessions += 1;
    const write = (key: keyof SessionTokens): Promise<void> => {
      const value = tokens[key];
      return value ? this.setToken(key, value) : this.removeToken(key);
    };
    const writes = await Promise.allSettled(keysOfSession.map(write));
    const failed = writes.find(({ status }) => status === 'rejected') as PromiseRejectedResult | undefined;
    if (failed) throw failed.reason;
  }

  private async restore(): Promise<void> {
    await this.writes.run(() =>
      Promise.all(formerlyReadable.map((key) => attempt('TOKENS', () => hideSecret(key)))),
    );
    const values = await Promise.all(storedKeys.map((key) => secureStorage.get(key)));
    storedKeys.forEach((key, index) => {
      const value = values[index];
      if (value && !this.changed.has(key)) this.tokenStorage.set(key, value);
    });
    const providerKey = Constants.RISKLINE_AUTH_KEY;
    if (providerKey && providerKey !== this.riskLine)
      await attempt('TOKENS', () => this.setToken(StorageKeys.RISK_LINE, providerKey));
  }
}

export const authorizationManager = new AuthorizationManager();

/** The value of the Authorization header for a kind of token, when the store holds one. */
export const getAuthorization = (tokenType: TokenKind | 'none'): string | undefined => {
  const token = tokenType === 'none' ? undefined : authorizationManager[tokenType];
  return token && `${tokenType === 'rivoToken' ? 'RivoTok1' : 'Bearer'} ${token}`;
};
