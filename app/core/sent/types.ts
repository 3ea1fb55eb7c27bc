import type { AppThunk } from '../store/types';

/**
 * What each kind needs to go on, also after the end of the application: `declare module` in the area's types fills it in,
 * for example `interface SentContent { checkIn: Stay }`.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface SentContent {}

export type SentKind = keyof SentContent;

/** "unknown": it may have arrived, or arrive yet. */
export type Fate = 'underWay' | 'taken' | 'refused' | 'unknown';

/** One step of something that goes out in several. */
export interface SentPart {
  what: string;
  fate: Fate;
  /** As of the whole. */
  isWaiting?: boolean;
}

/** What an area finds out about something that was sent. */
interface Findings {
  fate: Fate;
  /** In place of the usual words about a failure. */
  reason?: string;
  /** Another try can't succeed. */
  isFinal?: boolean;
  /**
   * There is something left to do that needs no person: a better position to send after the first one, photos that wait
   * for the network. The area goes on with it at each start, sign-in and return of the network.
   */
  isOwed?: boolean;
  /**
   * Of a call for help: its request hasn't begun yet, or surely nobody has taken it. It goes out without another press as
   * soon as it can, for some minutes.
   */
  isWaiting?: boolean;
  parts?: readonly SentPart[];
}

interface SentFacts extends Findings {
  id: string;
  /** Whose it is: nobody else sends it or reads of it. */
  accountId: string;
  /** The last press. */
  sentAt: number;
  /** The first press: what is tried again may have arrived since then. */
  triedSince: number;
  /** As the person knows it. */
  what: string;
  /** The newest of one subject counts. The older ones are no longer told of. */
  subject: string;
  /** Paths of the files that go out with it. They stay on the phone until they have arrived, or nobody wants them any more. */
  files?: readonly string[];
  /** The person knows of its fate, or has sent something newer. */
  isRead?: boolean;
  /** Something newer of the same subject counts. This one is only looked after, lest it arrive later than that. */
  isReplaced?: boolean;
  /** When it was cut off, the next start says so at once, without a network, too. What a service can tell follows. */
  isUrgent?: boolean;
}

export type Sent<Kind extends SentKind = SentKind> = {
  [Each in Kind]: SentFacts & { kind: Each; content: SentContent[Each] };
}[Kind];

export type Outcome<Kind extends SentKind = SentKind> = Findings & {
  fate: Exclude<Fate, 'underWay'>;
  /**
   * True: the screen that the person looks at says it by itself. False tells of it once more: they have read that it
   * waits, and now it can't be gone on with.
   */
  isRead?: boolean;
  content?: SentContent[Kind];
};

/** How an area sends its kind. A step that throws has an unknown outcome. */
export interface SentWork<Kind extends SentKind = SentKind> {
  /** Sends it, for the first time or again. It must not arrive twice where the service can tell. */
  send(sent: Sent<Kind>): AppThunk<Promise<Outcome<Kind>>>;
  /**
   * Finds out what has become of it when the application was closed or the session ended over it, and goes on with what is
   * owed. Without it nobody knows, and the person is asked.
   */
  goOn?(sent: Sent<Kind>): AppThunk<Promise<Outcome<Kind>>>;
}

/** An area's ways to send, by kind. The code comes when something is sent. */
export type SentKinds = { readonly [Kind in SentKind]?: () => Promise<SentWork<Kind>> };
