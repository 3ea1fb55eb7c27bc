import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { StorageEntries } from '../../platform/storage/keyValueStorage.types';
import { secureStorage } from '../../platform/storage/secureStorage';
import { StorageKeys } from '../config/StorageKeys';
import { authorizationManager, type SessionTokens } from '../network/authorizationManager';
import { ports } from '../ports';
import { readStoredJson, storedFlag } from '../settings/readStoredJson';
import { currentStore } from '../store/currentStore';
import { attempt, attemptEach } from '../utils/attempt';
import { createLock } from '../utils/createLock';
import { accountOf, logoutSuccess, ownerOf, setSession } from './sessionReducer';
import { nothingPersonal, readSession, toEntries } from './storedSession';
import type { Nobody, Session, SignedIn } from './types';

const tag = 'SESSION';

/** One change at a time: each writes the whole session. */
const { run: inOrder } = createLock();

/** What proves to the services who somebody is. */
export interface Secrets {
  tokens: SessionTokens;
  /** All accounts of the sign-in, each with its tokens, as JSON. */
  accounts?: string;
}

const keepAccounts = (accounts?: string): Promise<void> =>
  accounts
    ? secureStorage.set(StorageKeys.ACCOUNT_LIST, accounts)
    : secureStorage.remove(StorageKeys.ACCOUNT_LIST);

/** From now on these hold. Requests find them at once, the next start finds them when this has ended. */
const putInForce = ({ tokens, accounts }: Secrets): Promise<void> =>
  attemptEach(tag, [
    () => authorizationManager.changeSession(tokens),
    () => keepAccounts(accounts),
    () => secureStorage.remove(StorageKeys.RI.CONTENT_KEY),
  ]);

/** Secrets lie apart from the rest. Until the session has begun they wait here, and the next start finds them. */
interface Waiting extends Secrets {
  owner: string;
}

const forgetWaiting = (): Promise<boolean> =>
  attempt(tag, () => secureStorage.remove(StorageKeys.NEXT_SESSION));

const readWaiting = (): Promise<Waiting | undefined> =>
  readStoredJson<Waiting>(StorageKeys.NEXT_SESSION, secureStorage);

/** Secrets without a session are what an ended one has left. */
const forgetSecrets = async (): Promise<void> => {
  const { accessToken, jwtToken } = authorizationManager;
  const isEmpty = !accessToken && !jwtToken && !(await secureStorage.get(StorageKeys.ACCOUNT_LIST));
  if (!isEmpty) await putInForce({ tokens: {} });
};

/** Without the secret of a session, which a phone may fail to decipher, nothing would come: then they sign in again. */
const withSecrets = (stored: Session): Session =>
  stored.who === 'nobody' || authorizationManager.accessToken
    ? stored
    : { who: 'nobody', hasLeft: false, last: stored.account };

/** Takes off the phone what the last person has left there. The next start goes on with it when it is cut off. */
const clearUp = async (): Promise<void> => {
  await ports.forgetLastPerson();
  await storedFlag.write(StorageKeys.IS_CLEARING_UP, false);
};

/** Whatever the store holds of the last person goes, as soon as it isn't theirs any more. */
const show = (next: Session): void => {
  const isSamePerson = next.who !== 'nobody' && ownerOf(session.current) === next.account.id;
  currentStore.dispatch(setSession(next));
  if (!isSamePerson) currentStore.dispatch(logoutSuccess(false, null));
};

/** Who is signed in: in memory, on the phone and for the services always the same person. */
export const session = {
  get current(): Session {
    return currentStore.getState().sessionReducer;
  },

  /**
   * Signs somebody in, once every request of the sign-in is done. Until the one write in the middle the phone belongs to
   * whoever it belonged to before, from then on to them. Fails when the phone can't keep it, and then changes nothing.
   */
  enter: (next: SignedIn, secrets: Secrets, more: StorageEntries = {}): Promise<void> =>
    inOrder(async () => {
      const isSomebodyElse = ownerOf(session.current) !== next.account.id;
      const waiting: Waiting = { ...secrets, owner: next.account.id };
      await secureStorage.set(StorageKeys.NEXT_SESSION, JSON.stringify(waiting));
      try {
        await keyValueStorage.setAll({
          ...(isSomebodyElse && nothingPersonal),
          ...more,
          ...toEntries(next),
        });
      } catch (error) {
        await forgetWaiting();
        throw error;
      }
      const inForce = putInForce(secrets);
      show(next);
      await inForce;
      await forgetWaiting();
      // They are signed in already, whatever fails here.
      if (isSomebodyElse) await attempt(tag, clearUp);
    }),

  /** The same person goes on otherwise. */
  change: (update: (now: SignedIn) => SignedIn): Promise<void> =>
    inOrder(async () => {
      const now = session.current;
      if (now.who === 'nobody') return;
      const next = update(now);
      currentStore.dispatch(setSession(next));
      await keyValueStorage.setAll(toEntries(next));
    }),

  /** Ends the session, by the person's wish or by itself. Then their things wait for them. */
  leave: (hasLeft: boolean, more: StorageEntries = {}): Promise<void> => {
    const isSameSession = authorizationManager.watchSession();
    return inOrder(async () => {
      const now = session.current;
      if (!isSameSession() || (now.who === 'nobody' && !hasLeft)) return;
      const last = accountOf(now);
      const next: Nobody = { who: 'nobody', hasLeft, last: hasLeft && last ? { id: last.id } : last };
      const entries = { ...(hasLeft && nothingPersonal), ...more, ...toEntries(next) };
      await attempt(tag, () => keyValueStorage.setAll(entries));
      const gone = putInForce({ tokens: {} });
      show(next);
      await gone;
      if (hasLeft) await clearUp();
    });
  },

  /** Brings back what the phone knows, and ends what was cut off. */
  restore: (): Promise<void> =>
    inOrder(async () => {
      const [stored, waiting] = await Promise.all([
        readSession(),
        readWaiting(),
        authorizationManager.restoreStorage(),
      ]);
      if (stored.who === 'nobody') await forgetSecrets();
      else if (waiting?.owner === stored.account.id) await putInForce(waiting);
      if (waiting) await forgetWaiting();
      currentStore.dispatch(setSession(withSecrets(stored)));
      if (await storedFlag.read(StorageKeys.IS_CLEARING_UP)) void attempt(tag, clearUp);
    }),
};
