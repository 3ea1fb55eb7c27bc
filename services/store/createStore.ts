import { EventEmitter } from 'node:events';

import { alerts } from '../data/alerts';
import { emergencyNumbers } from '../data/emergencyNumbers';
import { files } from '../data/files';
import { accounts, people } from '../data/people';
import { places } from '../data/places';
import { divisionMetadata, invitations, workspaces } from '../data/workspaces';
import type { PreparedReply } from '../gateway/preparedReplies';
import type { RecordedRequest } from '../gateway/recordRequests';
import type { AuthorizationCode } from '../identity/authorize';
import type { RiskEvent } from '../riskintelligence/events/RiskEvent';
import { riskContacts, riskNotifications } from '../riskintelligence/people.data';
import { completeAlert } from './completeAlert';
import type {
  CommunityAlert,
  Region,
  ReportedLocation,
  RiskSettings,
  RunningTimer,
  SosMessage,
} from './types';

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
    riskContacts,
    riskNotifications: riskNotifications(Date.now()),
    /** Without any the clock decides what happens. */
    riskEvents: undefined as RiskEvent[] | undefined,
    communityAlerts: undefined as CommunityAlert[] | undefined,
    alerts: alerts(Date.now()).map((facts) => completeAlert(facts, accounts)),
  });

const freshState = () => ({
  collections: seedCollections(),
  requestedCodes: [] as RequestedCode[],
  sessions: new Map<string, Session>(),
  /** Device token to the access token that the phone used last. */
  phones: new Map<string, string>(),
  /** JSON web token to person. */
  identityTokens: new Map<string, string>(),
  /** A browser's sign-in at the portals, by cookie: the JSON web token of its pages. */
  portalSessions: new Map<string, string>(),
  authorizationCodes: new Map<string, AuthorizationCode>(),
  signUpAddresses: new Set<string>(),
  /** Portal records that people have changed, by account. */
  contacts: new Map<string, Record<string, unknown>>(),
  rivoTokens: new Map<string, string>(),
  /** The rest of what the risk-intelligence service knows, by its own names of the people. */
  contentKeys: new Map<string, string>(),
  riskSettings: new Map<string, RiskSettings>(),
  locations: new Map<string, ReportedLocation>(),
  /** The clock's alerts that somebody has seen, with who has read them. */
  communityAlerts: new Map<string, CommunityAlert>(),
  timers: [] as RunningTimer[],
  sosMessages: [] as SosMessage[],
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
