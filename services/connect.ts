import { create } from 'axios';

import type { NewAlert } from './console/sendAlert';
import type { AccountRecord } from './control/describeAccounts';
import type { PreparedReply } from './control/preparedReplies';

export interface ServiceRequest {
  method: string;
  group: string;
  environment: string;
  path: string;
  query: Record<string, unknown>;
  headers: Record<string, string>;
  body: unknown;
  status: number;
}

/** It serves once, unless it says how often. */
type Reply = Omit<PreparedReply, 'times'> & Partial<Pick<PreparedReply, 'times'>>;

/** The control door of the local back end. */
export interface BackEnd {
  port: number;
  reset(): Promise<void>;
  /** Every request so far, oldest first. */
  requests(): Promise<ServiceRequest[]>;
  /** What the services have of everybody, by account. */
  accounts(): Promise<Record<string, AccountRecord>>;
  /** Where the risk-intelligence service believes people to be, by its own names of them. */
  locations(): Promise<Record<string, { latitude: number; longitude: number; ghosted: boolean }>>;
  /** How the next requests whose path ends like this are answered. */
  reply(reply: Reply): Promise<void>;
  /** Lets time pass for the services; the test moves the phone's own clock. Nobody is signed out by it. */
  pass(ms: number): Promise<void>;
  /** Ends every session. The phones learn of it with their next request. */
  expire(): Promise<void>;
  /** Ends what the portals' pages have said of people. They stay signed in. */
  expireIdentity(): Promise<void>;
  /** Ends the tokens of risk intelligence alone. */
  expireRisk(): Promise<void>;
  push(data: Record<string, unknown>): Promise<void>;
  /** Sends an alert by any of the three services, with its push message, and gives its id. */
  send(alert: NewAlert & { workspace?: string }): Promise<string>;
  data(collection: string, value: unknown): Promise<void>;
  /** What the socket of the risk service's events tells the phones next. */
  frames(frames: object[]): Promise<void>;
}

export const connect = (port: number): BackEnd => {
  const http = create({ baseURL: `http://127.0.0.1:${port}/control` });
  const read = async <Answer>(path: string): Promise<Answer> => (await http.get<Answer>(path)).data;
  const order = async (path: string, body: object = {}): Promise<void> => void (await http.post(path, body));
  return {
    port,
    reset: () => order('/reset'),
    requests: () => read('/requests'),
    accounts: () => read('/accounts'),
    locations: () => read('/locations'),
    reply: (reply) => order('/reply', reply),
    pass: (ms) => order('/pass', { ms }),
    expire: () => order('/expire'),
    expireIdentity: () => order('/expireIdentity'),
    expireRisk: () => order('/expireRisk'),
    push: (data) => order('/push', { data }),
    send: async (alert) => (await http.post<{ id: string }>('/alert', alert)).data.id,
    frames: (frames) => order('/frames', { frames }),
    data: (collection, value) => order('/data', { collection, value }),
  };
};
