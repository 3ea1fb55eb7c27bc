import { type BackEnd, connect } from '../services/connect';
import { startServices } from '../services/startServices';
import { type Network, openNetwork } from './network';
import type { User } from './people';
import type { Phone } from './phone';

/** What the people keep in mind. */
export interface Memory {
  reports: { title: string; photos: number; account: string }[];
  /** It was answered last. */
  alert?: TrialAlert;
  /** Nobody stops the timer, whatever it says. */
  letsTimerEnd?: boolean;
  /** When they last began to sign in, the same of the session that they have, and when one has last ended. */
  signInBegunAt: number;
  signedInAt: number;
  sessionEndedAt: number;
  /** When they were asked to sign in for no reason. */
  strandedAt: number[];
}

export interface TrialEvent {
  id: string;
  title: string;
  severity: string;
}

export interface TrialAlert {
  id: string;
  title: string;
  message: string;
}

/** Everything around one phone, for one run. */
export interface World {
  phone: Phone;
  network: Network;
  services: BackEnd;
  /** Whose phone it is now. */
  user: User;
  memory: Memory;
  /** What was going on nearby, and since when. The last one is how it is now. */
  events: { since: number; all: TrialEvent[] }[];
}

/** A back end of its own, and the way there. */
export const openServices = async () => {
  const { port, close } = await startServices({ port: 0 });
  const network = await openNetwork(port);
  const end = async (): Promise<void> => {
    network.close();
    await close();
  };
  return { services: connect(port), network, end };
};
