import { EventEmitter } from 'node:events';

import { builtInEmergencyNumbers as emergencyNumbers } from '../../app/safety/numbers/builtInEmergencyNumbers.data';
import { type CommunityAlert, communityState } from '../analytics/state';
import type { PreparedReply } from '../control/preparedReplies';
import type { RecordedRequest } from '../control/recordRequests';
import { alerts } from '../data/alerts';
import { accounts, people } from '../data/people';
import { places } from '../data/places';
import { divisionMetadata, invitations, workspaces } from '../data/workspaces';
import { clock } from '../gateway/clock';
import { identityState } from '../identity/state';
import { incidents } from '../incident/incidents.data';
import { incidentState } from '../incident/state';
import type { RiskEvent } from '../riskintelligence/events/RiskEvent';
import { riskContacts, riskNotifications } from '../riskintelligence/people.data';
import { riskState } from '../riskintelligence/state';
import { seedTrips } from '../selfportal/trips/seedTrips';
import { files } from '../vaultel/files.data';
import { completeAlert } from './completeAlert';
import type { Region } from './types';

/** One account on one phone, known by its access token. */
export interface Session {
  token: string;
  accountId: string;
  region: Region;
  expires: number;
  deviceToken?: string;
}

export interface RequestedCode {
  /** Tells two phones apart that ask at the same time. */
  ticket: string;
  personId: string | undefined;
  region: Region;
}

/** What tests may replace. */
const seedCollections = () =>
  structuredClone({
    people,
    accounts,
    workspaces,
    invitations,
    divisionMetadata,
    places,
    files,
    emergencyNumbers,
    incidents: incidents(clock.now()),
    riskContacts,
    riskNotifications: riskNotifications(clock.now()),
    /** Without any the clock decides what happens. */
    riskEvents: undefined as RiskEvent[] | undefined,
    communityAlerts: undefined as CommunityAlert[] | undefined,
    alerts: alerts(clock.now()).map((facts) => completeAlert(facts, accounts)),
  });

/** Each group adds what it alone remembers. */
const freshState = () => ({
  ...communityState(),
  ...identityState(),
  ...incidentState(),
  ...riskState(),
  collections: seedCollections(),
  requestedCodes: [] as RequestedCode[],
  sessions: new Map<string, Session>(),
  /** Device token to the access token that the phone used last. */
  phones: new Map<string, string>(),
  /** Portal records that people have changed, by account. */
  contacts: new Map<string, Record<string, unknown>>(),
  /** Trips that travellers have entered, by account. */
  portalTrips: seedTrips(clock.now()),
  waitingMessages: [] as { deviceToken: string; message: string }[],
  requests: [] as RecordedRequest[],
  preparedReplies: [] as PreparedReply[],
});

/** Everything that the back end remembers, in memory. */
export const createStore = () => {
  const changes = new EventEmitter().setMaxListeners(0);
  const store = {
    ...freshState(),
    revision: 0,
    changes,
    /** To be called after anything has changed that the sender's console shows. */
    tellChange: () => {
      store.revision += 1;
      changes.emit('change');
    },
    reset: () => {
      Object.assign(store, freshState());
      store.tellChange();
    },
  };
  return store;
};

export type Store = ReturnType<typeof createStore>;
export type Collections = Store['collections'];
