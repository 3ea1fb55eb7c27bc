import type { UserDetails } from '../../auth/types';

/** Nobody is signed in. Who hasn't left by their own wish is expected back, and their alerts go on coming. */
export interface Nobody {
  who: 'nobody';
  hasLeft: boolean;
  /** Whose phone it was; of somebody who has left it holds the id alone. */
  last?: UserDetails;
}

export interface Recipient {
  who: 'recipient';
  account: UserDetails;
}

/** Somebody who also sends alerts, on the console of their organisation. */
export interface Sender {
  who: 'sender';
  account: UserDetails;
  /** What the application shows them. */
  side: 'console' | 'home';
  /** When their session on the console has begun: it has an end of its own. */
  consoleSince: number;
}

/** Who is signed in on this phone. */
export type Session = Nobody | Recipient | Sender;
export type SignedIn = Recipient | Sender;
