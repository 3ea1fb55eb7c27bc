// The way between the phone and the services. It does to the requests what a bad day does to them, and remembers each.
import { setMaxListeners } from 'node:events';
import { createServer, type IncomingMessage, request, type ServerResponse } from 'node:http';
import { type AddressInfo, connect } from 'node:net';
import type { Duplex } from 'node:stream';
import { buffer } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';

import type { Distort } from './distorted/distortions';

/** What a person waits for, by the request behind it. */
const kinds = {
  sos: /^POST .*\/api\/sos$/,
  answer: /^PUT .*\/notifications\/response$/,
  report: /^POST .*\/api\/sentrels$/,
  photo: /^POST .*\/sentrels\/photos\//,
  checkIn: /^POST .*\/checkin\/enable\/place$/,
  checkOut: /^GET .*\/checkin\/disable$/,
  startTimer: /^POST .*\/eventTimer\/start$/,
  stopTimer: /^POST .*\/eventTimer\/stop$/,
  timers: /^GET .*\/user\/eventTimers$/,
  /** "I need help", and "I am safe". */
  safety: /^PUT .*\/users\/_myself$/,
  contact: /^POST .*\/emergencies\//,
  inbox: /^GET .*\/notifications\/visible$/,
  alert: /^GET .*\/richdetails\//,
  communityAlerts: /^GET .*\/receivedAlerts/,
  /** Events, and whether the person is safe. */
  feed: /^GET .*\/beacon\/1\/feed$/,
  riskSettings: /^GET .*\/users\/_myself$/,
  profile: /^GET .*\/api\/profile$/,
  rights: /^GET .*\/permissions\/sidebar$/,
  pushToken: /^POST .*\/push\/registerToken$/,
};

export type Kind = keyof typeof kinds;

const kindOf = ({ method, url = '' }: IncomingMessage): Kind | undefined => {
  const line = `${method} ${url.replace(/\?.*/s, '').replace(/\/$/, '')}`;
  return (Object.keys(kinds) as Kind[]).find((kind) => kinds[kind].test(line));
};

/** A request to a service. */
export interface Passage {
  kind?: Kind;
  at: number;
  isUnderWay: boolean;
  status?: number;
  /** When the service has dealt with it. */
  takenAt?: number;
  /** When the phone has heard of it, or that it won't. */
  endedAt?: number;
  /** The phone has got what the service said. */
  isHeard?: boolean;
  /** The title of a report, the id of an answered alert. */
  about?: string;
}

export interface Fault {
  kind: Kind;
  name: string;
  /** What is said in place of the service, which hears nothing. */
  status?: number;
  /** A gateway says it, with a page of its own. */
  isPage?: boolean;
  /** The service has taken it, and answers otherwise than usual. */
  distort?: Distort;
  arrivesAfterMs?: number;
  answersAfterMs?: number;
  /** It never arrives. */
  isDropped?: boolean;
  /** It arrives, and the answer doesn't. */
  isLost?: boolean;
  /** Of all that come so long; without it, of the next one. */
  lastsMs?: number;
}

/** A page of the phone's origin where the application doesn't run. */
export const quietPage = '/trial/quiet';

/** So long an application may take to write down what it has heard. */
const momentMs = 300;

/** No reply that anybody understands: on mere silence browsers would send the request again. */
const breakOff = ({ socket }: ServerResponse): void =>
  void socket?.write('-\r\n\r\n', () => socket.destroy());

interface Reply {
  status: number;
  headers: IncomingMessage['headers'];
  body: Buffer;
}

/** A service can refuse with a success, and say so inside. */
const refusedInside = 422;
const statusOf = ({ status, body }: Reply): number =>
  status < 300 && body.includes('"success":false') ? refusedInside : status;

const gatewayPage = '<!doctype html><title>Blocked</title><h1>This address is blocked.</h1>';

const refuse = (reply: ServerResponse, status: number, isPage = false): void =>
  void reply.writeHead(status, isPage ? { 'content-type': 'text/html' } : {}).end(isPage ? gatewayPage : '');

/** A refusal stays what it is. */
const change = (reply: Reply, distort?: Distort): Reply => {
  if (!distort || reply.status >= 300) return reply;
  const { 'content-length': _, ...headers } = reply.headers;
  const text = reply.body.toString();
  const { status = reply.status, body } = distort(text && JSON.parse(text));
  return { status, headers, body: Buffer.from(body) };
};

/** What happens to the requests of a kind. */
const createFaults = () => {
  let faults: (Fault & { until?: number })[] = [];
  return {
    add: (fault: Fault): void =>
      void faults.push({ ...fault, until: fault.lastsMs && Date.now() + fault.lastsMs }),
    take: (kind?: Kind): Partial<Fault> => {
      faults = faults.filter(({ until = Infinity }) => until > Date.now());
      const fault = faults.find((each) => each.kind === kind);
      if (!fault?.until) faults = faults.filter((each) => each !== fault);
      return fault ?? {};
    },
    clear: (): void => {
      faults = [];
    },
  };
};

/** Opens a port that leads to the one of the services. */
export const openNetwork = async (servicePort: number) => {
  const requests: Passage[] = [];
  const sockets = new Set<Duplex>();
  const faults = createFaults();
  const healing = new AbortController();
  let isDown = false;
  let closedAt = 0;
  setMaxListeners(0, healing.signal);
  /** Nothing lasts longer than the bad day does. */
  const pass = (ms = 0): Promise<void> =>
    wait(ms, undefined, { signal: healing.signal }).catch(() => undefined);

  const forward = ({ method, url, headers }: IncomingMessage, body?: Buffer): Promise<Reply> =>
    new Promise((resolve, reject) => {
      const to = { port: servicePort, host: '127.0.0.1', method, path: url, headers };
      const read = async (reply: IncomingMessage): Promise<void> =>
        resolve({ status: reply.statusCode ?? 0, headers: reply.headers, body: await buffer(reply) });
      request(to, (reply) => void read(reply).catch(reject))
        .on('error', reject)
        .end(body);
    });

  const answer = (reply: ServerResponse, { status, headers, body }: Reply): void =>
    void reply.writeHead(status, headers).end(body);

  const passOn = async (asked: IncomingMessage, reply: ServerResponse, record: Passage): Promise<void> => {
    const fault = faults.take(record.kind);
    const sent = await buffer(asked);
    if (record.kind === 'report') record.about = JSON.parse(sent.toString()).title;
    if (record.kind === 'answer') record.about = JSON.parse(sent.toString()).notificationId;
    if (fault.status) return refuse(reply, fault.status, fault.isPage);
    await pass(fault.arrivesAfterMs);
    if (fault.isDropped) return breakOff(reply);
    const answered = await forward(asked, sent);
    Object.assign(record, { status: statusOf(answered), takenAt: Date.now() });
    await pass(fault.answersAfterMs);
    const isThere = !fault.isLost && !isDown && !reply.destroyed;
    // A phone that no longer waits, or was closed, has let go.
    record.isHeard = isThere && record.at > closedAt;
    return isThere ? answer(reply, change(answered, fault.distort)) : breakOff(reply);
  };

  /** The application writes nothing down any more, not even what it has heard in the same moment. */
  const noteClosing = (): void => {
    closedAt = Date.now();
    const last = requests.filter(({ endedAt = 0 }) => endedAt > closedAt - momentMs);
    last.forEach((record) => Object.assign(record, { isHeard: false }));
  };

  const serve = async (asked: IncomingMessage, reply: ServerResponse): Promise<void> => {
    if (asked.url === quietPage) {
      noteClosing();
      return void reply.end();
    }
    // The application itself lies on the phone.
    if (!asked.url?.startsWith('/services/')) return answer(reply, await forward(asked));
    if (isDown) return breakOff(reply);
    const record: Passage = { kind: kindOf(asked), at: Date.now(), isUnderWay: true };
    requests.push(record);
    return passOn(asked, reply, record).finally(() => {
      Object.assign(record, { isUnderWay: false, endedAt: Date.now() });
    });
  };

  const join = (from: Duplex, to: Duplex): void => {
    sockets.add(from);
    from.on('error', () => undefined);
    from.on('close', () => {
      sockets.delete(from);
      to.destroy();
    });
    from.pipe(to);
  };

  const server = createServer((asked, reply) => void serve(asked, reply).catch(() => reply.destroy()));
  // What the services push goes through as it is.
  server.on('upgrade', ({ method, url, headers }: IncomingMessage, socket: Duplex, head: Buffer) => {
    if (isDown) return void socket.destroy();
    const onward = connect(servicePort, '127.0.0.1');
    const lines = Object.entries(headers).map(([name, value]) => `${name}: ${String(value)}`);
    onward.write(`${[`${method} ${url} HTTP/1.1`, ...lines].join('\r\n')}\r\n\r\n`);
    onward.write(head);
    join(socket, onward);
    join(onward, socket);
  });
  await new Promise<void>((resolve) => server.listen(0, resolve));

  return {
    port: (server.address() as AddressInfo).port,
    /** Every request to a service, oldest first. */
    requests,
    pass,
    arm: faults.add,
    cut: (): void => {
      isDown = true;
      sockets.forEach((socket) => socket.destroy());
    },
    mend: (): void => {
      isDown = false;
    },
    /** What is under way comes to its end at once. */
    heal: (): void => {
      healing.abort();
      faults.clear();
      isDown = false;
    },
    close: (): void => {
      server.close();
      server.closeAllConnections();
      sockets.forEach((socket) => socket.destroy());
    },
  };
};

export type Network = Awaited<ReturnType<typeof openNetwork>>;
