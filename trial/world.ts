import type { Network } from './network';
import type { Phone } from './phone';
import type { Services } from './services';

/** Everything around one person, for one run. */
export interface World {
  phone: Phone;
  network: Network;
  services: Services;
  memory: Memory;
  /** What is going on nearby. */
  events: { id: string; title: string; severity: string }[];
}

/** What the person keeps in mind. */
export interface Memory {
  reports: { title: string; photos: number }[];
  /** They answered it last. */
  alert?: TrialAlert;
}

export interface TrialAlert {
  id: string;
  title: string;
  message: string;
}
